/*
 * Shows the sentence that explains the exceptions of a rule. `kind` picks the place in the editor
 * and `ruleType` picks the wording, both as keys into one table of functions. Some places have
 * nothing to say before a rule is chosen, and then nothing is drawn.
 */
import { translate } from '~/config/translate';
import { Text } from '~/kit/text/Text';
import { renderStrong } from '~/shell/widgets/renderStrong';
import type { RoutineRuleType } from '~/state/routines/editor/editorData';

/**
 * Draws what stands between the numbered tags of a text in strong type. One object serves all
 * texts, so a text with just {1} leaves the other two entries unused.
 */
const strong = { 1: renderStrong, 2: renderStrong, 3: renderStrong };

/** What a parent can do with exceptions, by what the rule does with all else. */
const DESCRIPTIONS = {
  apps: {
    // The entries are functions so that `translate` runs on each render, and not once when the
    // module is loaded.
    DEFAULT: () => translate("Once you've chosen app rules you can add exceptions here."),
    // The verb is the opposite of the rule: where all apps are allowed, an exception is an app to
    // block.
    POLICY_ACTION_ALLOWED: () => translate('Add the apps you want to {1}block{/1}.', strong),
    POLICY_ACTION_BLOCKED: () => translate('Add the apps you want to {1}allow{/1}.', strong),
  },
  webCategories: {
    DEFAULT: () => translate("Once you've chosen website rules you can add exceptions here."),
    POLICY_ACTION_ALLOWED: () =>
      translate(
        'Add the website categories you want to {1}block{/1}. Tap {2}+{/2} to add them or {3}-{/3} to remove them.',
        strong,
      ),
    POLICY_ACTION_BLOCKED: () =>
      translate(
        'Add the website categories you want to {1}allow{/1}. Tap {2}+{/2} to add them or {3}-{/3} to remove them.',
        strong,
      ),
  },
  appCategories: {
    DEFAULT: () =>
      translate("Once you've chosen app categories rules you can add exceptions here."),
    POLICY_ACTION_ALLOWED: () =>
      translate('Add the apps categories you want to {1}block{/1}.', strong),
    POLICY_ACTION_BLOCKED: () =>
      translate('Add the apps categories you want to {1}allow{/1}.', strong),
  },
  effectiveApps: {
    // Null means that no text is drawn while no rule is chosen.
    DEFAULT: () => null,
    // This kind speaks of the apps already listed, so under an allowing rule it calls them
    // blocked.
    POLICY_ACTION_ALLOWED: () =>
      translate(
        'These apps are {1}blocked{/1}. Tap {2}+{/2} to add apps or {3}-{/3} to remove them.',
        strong,
      ),
    POLICY_ACTION_BLOCKED: () =>
      translate(
        'These apps are {1}allowed{/1}. Tap {2}+{/2} to add apps or {3}-{/3} to remove them.',
        strong,
      ),
  },
  selectApps: {
    DEFAULT: () => null,
    POLICY_ACTION_ALLOWED: () => translate('Select the apps you want to {1}block{/1}.', strong),
    POLICY_ACTION_BLOCKED: () => translate('Select the apps you want to {1}allow{/1}.', strong),
  },
  selectAppCategories: {
    DEFAULT: () => null,
    POLICY_ACTION_ALLOWED: () =>
      translate('Select the categories you want to {1}block{/1}.', strong),
    POLICY_ACTION_BLOCKED: () =>
      translate('Select the categories you want to {1}allow{/1}.', strong),
  },
  selectWebCategories: {
    DEFAULT: () => null,
    POLICY_ACTION_ALLOWED: () =>
      translate(
        'Select the categories you want to {1}block{/1}. Your default website exceptions will also apply.',
        strong,
      ),
    POLICY_ACTION_BLOCKED: () =>
      translate(
        'Select the categories you want to {1}allow{/1}. Your default website exceptions will also apply.',
        strong,
      ),
  },
} as const;

interface ExceptionsDescriptionProps {
  readonly ruleType: RoutineRuleType;
  /**
   * Taken from the table, so a new entry there is a valid kind at once. It needs all three rule
   * types, or the lookup below no longer compiles.
   */
  readonly kind: keyof typeof DESCRIPTIONS;
}

export function ExceptionsDescription({ ruleType, kind }: ExceptionsDescriptionProps) {
  // For example, `apps` with `POLICY_ACTION_BLOCKED` gives the text about the apps to allow.
  const description = DESCRIPTIONS[kind][ruleType]();
  // A null description is returned as it is, so no empty paragraph with its margin is left behind.
  return description && <Text marginBottom="24">{description}</Text>;
}
