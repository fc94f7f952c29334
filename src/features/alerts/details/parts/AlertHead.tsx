import { useEffect, useRef, type ReactNode } from 'react';
import { announce } from '~/kit/announce';
import { IconType } from '~/kit/icons/iconType';
import { useDrawerTitleId } from '~/kit/overlay/drawer/drawerContext';
import { Text } from '~/kit/text/Text';
import { AlertSeverityLabel } from '~/shell/widgets/AlertSeverityLabel';
import type { AlertCategorySummary } from '~/state/alerts/severity';
import { AlertCategoryTags } from './AlertCategoryTags';
import './AlertHead.css';

interface AlertHeadProps {
  readonly picture: ReactNode;
  readonly title: string;
  readonly subtitle: ReactNode;
  readonly summary: AlertCategorySummary | undefined;
}

/** Where it happened, to whom, and how grave it is. */
export function AlertHead({ picture, title, subtitle, summary }: AlertHeadProps) {
  const name = useRef<HTMLDivElement>(null);
  // It comes after its drawer, and may take the place of another alert.
  useEffect(() => announce(name.current?.innerText ?? ''), []);
  return (
    <header className="par-alert-head">
      {picture}
      <div ref={name} id={useDrawerTitleId()}>
        <Text variant="title-3-semibold" renderAs="h2" color="grey-500">
          {title}
        </Text>
        <Text variant="body-2-regular" renderAs="p">
          {subtitle}
        </Text>
      </div>
      <div className="par-alert-head__tags">
        <AlertSeverityLabel severity={summary?.highest.severity} leftIcon={IconType.bookmark} />
        <AlertCategoryTags categories={summary?.names} />
      </div>
    </header>
  );
}
