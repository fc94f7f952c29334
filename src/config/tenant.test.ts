/*
 * Checks how the settings are put together for a platform, both by direct calls and by loading the
 * module afresh.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { loadTenant } from './tenant';

afterEach(() => vi.unstubAllGlobals());

it('puts the page’s own origin into the addresses of the stand-in service', () => {
  const tenant = loadTenant('android', 'https://parents.example');
  expect(tenant.application.apiBaseUrl).toBe('https://parents.example');
  expect(tenant.push_api_platform).toBe('GCM');
  expect(JSON.stringify(tenant)).not.toContain('{origin}');
});

it('stops the start on a platform that the build was not made for', () => {
  expect(() => loadTenant('toaster', '')).toThrow('binit.toaster.json');
});

it('reads a shell under automated test as a browser', async () => {
  // The module reads the platform while it is being imported, so the stub comes first, then the
  // reset of cached modules, then the import.
  vi.stubGlobal('appShell', { platformId: 'test-platform', plugins: {}, isReady: true });
  vi.resetModules();
  const { tenant } = await import('./tenant');
  expect(tenant.push_api_platform).toBe('');
});
