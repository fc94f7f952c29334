import { Provider, useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Router } from '~/shell/router/Router';
import type { RouteController } from '~/shell/router/routeController';
import type { AppStore } from '~/state/core/createAppStore';
import { getAppLocale } from '~/state/session/appSelectors';

interface RootProps {
  readonly store: AppStore;
  readonly controller: RouteController;
}

function App({ controller }: Pick<RootProps, 'controller'>) {
  // Every text is translated as it is drawn, so another language draws the app anew.
  const locale = useSelector(getAppLocale);
  return (
    <Router
      key={locale}
      controller={controller}
      renderFailure={(onRetry) => (
        <button type="button" onClick={onRetry}>
          {translate('Try again')}
        </button>
      )}
    />
  );
}

export function Root({ store, controller }: RootProps) {
  return (
    <Provider store={store}>
      <App controller={controller} />
    </Provider>
  );
}
