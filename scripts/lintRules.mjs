// The lint rules of this app alone; oxlint.config.mjs says where they hold.

const READS_OF_THE_CLOCK = [
  'MemberExpression[object.name=/^(Date|DateTime)$/][property.name="now"]',
  'NewExpression[callee.name="Date"][arguments.length=0]',
  'CallExpression[callee.object.name="DateTime"][callee.property.name=/^(local|utc)$/][arguments.length=0]',
];

const noDeviceClock = {
  create(context) {
    const message =
      "A parent's device may have a wrong clock: use serviceNow() or nowDateTime(), and performance.now() for how long something takes.";
    const report = (node) => context.report({ node, message });
    return Object.fromEntries(READS_OF_THE_CLOCK.map((selector) => [selector, report]));
  },
};

export default { meta: { name: 'app' }, rules: { 'no-device-clock': noDeviceClock } };
