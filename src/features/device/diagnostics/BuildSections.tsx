import { getAppVersion, getCommitId, getEnvironment } from '~/config/build';
import { FEATURE_FLAG_REGISTRY } from '~/config/flags/flagRegistry';
import { tenant } from '~/config/tenant';
import { getPlatform } from '~/platform/platformId';
import { getPlugin } from '~/platform/shell';
import { DiagnosticsSection } from './DiagnosticsSection';
import { ValueTable } from './ValueTable';

export function BuildSection() {
  return (
    <DiagnosticsSection title="🛠 Build info">
      <ValueTable
        rows={[
          { icon: '📦', name: 'version', value: getAppVersion() },
          { icon: '🌍', name: 'env', value: getEnvironment() },
          { icon: '🌍', name: 'variantDevEnv', value: '' },
          { icon: '🏠', name: 'tenant', value: tenant.tenant.common.tenant.name },
          { icon: '📱', name: 'platform', value: getPlatform() },
          { icon: '💻', name: 'build mode', value: import.meta.env.MODE },
          { icon: '🎌', name: 'active_features', value: '' },
          { icon: '🏷', name: 'git tag', value: getAppVersion() },
          { icon: '🌱', name: 'git branch', value: '' },
          { icon: '🔑', name: 'git sha1', value: getCommitId() },
        ]}
      />
    </DiagnosticsSection>
  );
}

/** What the app around the page says of itself. */
export function ShellBuildSection() {
  const buildInfo = getPlugin('BuildInfo') ?? {};
  return (
    <DiagnosticsSection title="🛠 App shell Build info">
      <ValueTable
        rows={Object.entries(buildInfo).map(([name, value]) => ({ name, value: String(value) }))}
      />
    </DiagnosticsSection>
  );
}

function describe(name: string, value: unknown) {
  return { name, value: String(value), type: value === null ? 'null' : typeof value };
}

export function KidNotificationSection() {
  const { useDebugKidNotification: flag, expDebugKid: experiment } = FEATURE_FLAG_REGISTRY;
  return (
    <DiagnosticsSection title="🏁 Kid-side diagnostics notification">
      <ValueTable
        rows={[
          describe('useDebugKidNotification', flag.isEnabled()),
          describe('expDebugKid', experiment.getValue()),
        ]}
      />
    </DiagnosticsSection>
  );
}
