// Folders are layers: each may import the ones before it in this list, and nothing else.
// The rule names every forbidden import, so a new folder is closed until it is listed here.
const LAYERS = [
  'kit',
  'platform',
  'config',
  'api',
  'observers',
  'state',
  'shell',
  'features',
  'app',
];

const AREAS = [
  'family',
  'dashboard',
  'activity',
  'rules',
  'routines',
  'alerts',
  'onboarding',
  'account',
  'school',
  'device',
];

// Inside state/, a file imports only its own kind and the kinds before it, across topics too.
const STATE_KINDS = ['Record', 'Slice', 'Selectors', 'Thunks', 'Flows'];

// Layers below the screens may use the kit's plain data (camelCase files), never its components.
const DRAWING_LAYERS = ['kit', 'shell', 'features', 'app'];

const UPWARD = {
  regex: '^\\.\\./',
  message: 'Import "./…" within a folder, else "~/…".',
};

const KIT_COMPONENTS = {
  regex: '^~/kit/(.*/)?[A-Z][^/]*$',
  message: 'This layer draws nothing: of the kit only plain data (camelCase files) may be used.',
  allowTypeImports: true,
};

const NO_GATHERING = {
  regex: '/index$',
  message: 'No file that gathers others: import the file that holds the thing.',
};

const NO_SANDBOX = {
  regex: '^~sandbox/',
  message: 'The sandbox never ships: only test files may use it.',
};

// A pattern that lets a path through ends the check, so this one must stand last.
function onlyFrom(folders, message) {
  return {
    group: ['~/*/**', ...folders.map((folder) => `!~/${folder}/**`)],
    message,
    allowTypeImports: !folders.every((folder) => folder === 'kit'),
  };
}

function layersUpTo(layer) {
  const own = layer === 'kit' ? ['kit'] : LAYERS.slice(0, LAYERS.indexOf(layer) + 1);
  return onlyFrom(
    own,
    `${layer}/ may import only ${own.join(', ')}. Move what is shared down, or hand it in at start-up.`,
  );
}

function restrict(files, patterns) {
  return {
    files,
    rules: {
      'no-restricted-imports': ['error', { patterns: [UPWARD, NO_GATHERING, ...patterns] }],
    },
  };
}

function restrictFolder(folder, patterns) {
  return [
    restrict([`${folder}/**/*.{ts,tsx}`], [NO_SANDBOX, ...patterns]),
    restrict([`${folder}/**/*.test.{ts,tsx}`], patterns),
  ];
}

const layerOverrides = LAYERS.filter((layer) => layer !== 'features').flatMap((layer) =>
  restrictFolder(`src/${layer}`, [
    ...(DRAWING_LAYERS.includes(layer) ? [] : [KIT_COMPONENTS]),
    layersUpTo(layer),
  ]),
);

const stateOverrides = STATE_KINDS.slice(0, -1).map((kind, index) =>
  restrict(
    [`src/state/**/*${kind}.ts`],
    [
      NO_SANDBOX,
      KIT_COMPONENTS,
      {
        regex: `(${STATE_KINDS.slice(index + 1).join('|')})$`,
        message: `A ${kind} file imports only ${STATE_KINDS.slice(0, index + 1).join(', ')} files.`,
        allowTypeImports: true,
      },
      layersUpTo('state'),
    ],
  ),
);

const areaOverrides = AREAS.flatMap((area) =>
  restrictFolder(`src/features/${area}`, [
    onlyFrom(
      [...LAYERS.slice(0, LAYERS.indexOf('features')), `features/${area}`],
      'Areas import the layers below and themselves: move what two areas share to shell/ or state/.',
    ),
  ]),
);

/** What iPhones that stay on iOS 15 lack, and the compiler doesn't know of. */
const TOO_NEW = ['toSorted', 'toReversed', 'toSpliced'].map((property) => ({
  property,
  message: 'Older phones lack it: change a copy, as in [...list].sort().',
}));

/** What is compared with nothing but this device's own clock, or goes to those who expect that one. */
const ON_DEVICE_TIME = [
  'src/config/dates/serviceClock.ts',
  'src/config/flags/flagDownload.ts',
  'src/api/headers.ts',
  'src/observers/**',
  'src/state/session/signOn/ssoState.ts',
];

export default {
  jsPlugins: ['./scripts/lintRules.mjs'],
  plugins: ['typescript', 'react', 'import', 'unicorn', 'oxc', 'jsx-a11y'],
  categories: { correctness: 'error' },
  options: { typeAware: true },
  ignorePatterns: ['dist', 'dist-e2e', 'public', '**/*.generated.*'],
  rules: {
    'import/no-cycle': ['error', { ignoreTypes: true }],
    'no-console': 'error',
    'no-debugger': 'error',
    eqeqeq: ['error', 'always', { null: 'ignore' }],
    'typescript/no-explicit-any': 'error',
    'typescript/no-non-null-assertion': 'error',
    'typescript/consistent-type-imports': 'error',
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': 'error',
    'react/react-in-jsx-scope': 'off',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
  },
  overrides: [
    ...layerOverrides,
    ...stateOverrides,
    ...areaOverrides,
    { files: ['src/**'], rules: { 'no-restricted-properties': ['error', ...TOO_NEW] } },
    { files: ['**/*.test.{ts,tsx}'], rules: { 'no-restricted-properties': 'off' } },
    { files: ['src/**'], rules: { 'app/no-device-clock': 'error' } },
    { files: [...ON_DEVICE_TIME, '**/*.test.{ts,tsx}'], rules: { 'app/no-device-clock': 'off' } },
    { files: ['scripts/**', 'sandbox/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  ],
};
