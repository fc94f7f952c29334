import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { InternalPagesLayout } from '~/shell/layouts/InternalPagesLayout';
import { usePageLoads } from '~/shell/router/pageLoads';
import { toLoadStatus } from '~/shell/widgets/loading/loadStatus';
import { PlaceholderRows } from '~/shell/widgets/loading/Placeholders';
import { RulesFrame } from '~/shell/widgets/loading/RulesFrame';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { goToProfileRules } from '~/state/navigation/openers/sections';
import type { ProfileRulesRecord } from '~/state/rules/profileRulesRecord';
import { getProfileRules, getRulesWithApps } from '~/state/rules/ruleSelectors';
import './RulePage.css';

interface RulePageProps {
  readonly title: string;
  readonly profileId: string;
  /** Says below the title what the rule is for. */
  readonly description?: ReactNode;
  /** For rules that keep further settings in a drawer. */
  readonly onOpenSettings?: () => void;
  readonly settingsTestId?: string;
  readonly placeholder?: ReactNode;
  /** The page's `load` hook has to ask for them: `fetchAppRulesIfNeeded`. */
  readonly needsAppRules?: boolean;
  /** Stays in reach at the lower edge: what a parent does with the list above. */
  readonly footer?: ReactNode;
  /** Draws the page once this child's rules are there: before, a switch would say something untrue. */
  readonly children: (rules: ProfileRulesRecord) => ReactNode;
}

/** The frame of a page that shows and changes one rule of a child. */
export function RulePage({
  title,
  profileId,
  description,
  onOpenSettings,
  settingsTestId,
  placeholder = <PlaceholderRows discSize={0} />,
  needsAppRules = false,
  footer,
  children,
}: RulePageProps) {
  const dispatch = useAppDispatch();
  const { hasFailed, retry } = usePageLoads();
  const getRules = needsAppRules ? getRulesWithApps : getProfileRules;
  const rules = useSelector((state: RootState) => getRules(state, profileId));

  return (
    <InternalPagesLayout
      title={title}
      descriptionSlot={description}
      onArrowBackClick={() => dispatch(goToProfileRules(profileId))}
      {...(onOpenSettings && {
        titleAction: {
          icon: <Icon type={IconType.settings} size={IconSize.lg} color={IconColor.black} />,
          label: translate('Settings'),
          testId: settingsTestId,
          onClick: onOpenSettings,
        },
      })}
    >
      <RulesFrame
        status={toLoadStatus({ isFetching: !hasFailed, hasError: hasFailed })}
        hasData={rules !== undefined}
        placeholder={placeholder}
        onRetry={retry}
      >
        {rules && children(rules)}
        {rules && footer && <div className="par-rule-page__footer">{footer}</div>}
      </RulesFrame>
    </InternalPagesLayout>
  );
}
