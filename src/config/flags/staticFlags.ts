import { tenant } from '~/config/tenant';

const { feature_flags: flags, beta_feature_flags: betaFlags } = tenant.tenant.parents_app;

const activeFlags = new Set(
  Object.entries({ ...flags, ...(tenant.beta ? betaFlags : {}) })
    .filter(([, isOn]) => isOn)
    .map(([name]) => name),
);

/** The switches that this deployment was built with. */
export const staticFeatureFlags = {
  active: (name: string): boolean => activeFlags.has(name),
};
