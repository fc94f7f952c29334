import type { PageModule } from '~/shell/router/routeTypes';
import type { PAGES } from './pages';

type Pages = typeof PAGES;
type Hooks = Omit<PageModule, 'Page'>;
type Modules = { readonly [Name in keyof Pages]: Awaited<ReturnType<Pages[Name]>> & Hooks };
type Loads = { readonly [Name in keyof Modules]: () => Promise<Modules[Name]> };

/** An entry of the list of pages. The list grows with the app, and the first screen does without it. */
export function page<Name extends keyof Modules>(name: Name) {
  return {
    name,
    import: async (): Promise<Modules[Name]> => {
      const loads: Loads = (await import('./pages')).PAGES;
      return loads[name]();
    },
  };
}
