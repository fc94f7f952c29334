/*
 * Collects the names of the tenant's switched-on flags once, at load, and answers from that set.
 */
import { tenant } from '~/config/tenant';

const { feature_flags: flags, beta_feature_flags: betaFlags } = tenant.tenant.parents_app;

type StaticFlag = keyof typeof flags | keyof typeof betaFlags;

/**
 * Beta flags are spread last, so they win over equal names.
 */
const activeFlags = new Set<string>(
  Object.entries({ ...flags, ...(tenant.beta ? betaFlags : {}) })
    .filter(([, isOn]) => isOn)
    .map(([name]) => name),
);

/** The switches that this deployment was built with. */
export const staticFeatureFlags = {
  active: (name: StaticFlag): boolean => activeFlags.has(name),
};
