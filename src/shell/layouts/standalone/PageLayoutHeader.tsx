import { LayoutPageTitle } from './LayoutPageTitle';
import type { PageLayoutVariantProps } from './pageLayoutVariant';

/** The title of phones and tablets. */
export function PageLayoutHeader({ title, actions, options, slots }: PageLayoutVariantProps) {
  if (options.hideHeader) return null;
  return (
    <div className="par-page-layout__header">
      {slots.beforePageTitle}
      <LayoutPageTitle
        title={title}
        actions={actions}
        showProfile={options.showProfile}
        topBar={slots.topBar}
        customPageTitle={slots.pageTitle}
      />
      {slots.afterPageTitle}
    </div>
  );
}
