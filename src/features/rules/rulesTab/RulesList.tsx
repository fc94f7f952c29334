/*
 * Draws a child's rules as cards, one for each visible section. Each card reads its own label and
 * path from the store by profile and section, takes its name and icon from the table of looks, and
 * opens the section on a click. renderLabel turns the label's code into the foot of the card. The
 * parent decides whether the cards are locked, which disables them but doesn't hide them.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import type { RuleSection } from '~/config/screens/sections';
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconType } from '~/kit/icons/iconType';
import { Layout } from '~/kit/layout/Layout';
import { Text } from '~/kit/text/Text';
import { useScreenSize } from '~/shell/screen/useScreenSize';
import { EntryCard } from '~/shell/widgets/EntryCard';
import type { RootState } from '~/state/core/rootState';
import { sameValue } from '~/state/core/sameValue';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { findSectionPath, openProfileSection } from '~/state/navigation/openers/sections';
import { getRuleCardLabel, type RuleCardLabel } from './ruleCardLabel';
import { getRuleLooks } from './ruleTexts';
import { getVisibleRules } from './visibleRules';
import './RulesList.css';

/**
 * null, like any code without a case here, gives a card without a label.
 */
function renderLabel(label: RuleCardLabel | null): ReactNode {
  switch (label) {
    // The icon stands without words, so it is exposed to screen readers and given a label of its
    // own.
    case 'setByWizard':
      return (
        <Icon
          type={IconType.check}
          family={IconFamily.solid}
          color={IconColor.success}
          circle
          ariaHidden={false}
          ariaLabel={translate('Completed')}
          className="par-profile-rules-label__set-up"
          testId="rules-wizard-label"
        />
      );
    case 'needsDevice':
      return (
        <Text
          variant="body-2-semibold"
          renderAs="span"
          className="profile-rules-label__protect-device-label"
          testId="profile-rules-label-protect-device"
        >
          {translate('Protect a device')}
        </Text>
      );
    case 'needsPhone':
      return translate('For Android & iOS');
    case 'needsAndroid':
      return translate('For Android');
    default:
      return null;
  }
}

interface RulesListProps {
  readonly profileId: number;
  /** The school sets this child's rules. */
  readonly isLocked: boolean;
}

function ProfileRuleCard({
  profileId,
  section,
  isLocked,
}: RulesListProps & { readonly section: RuleSection }) {
  const dispatch = useAppDispatch();
  const { isMobile } = useScreenSize();
  // Label and path are selected in each card, so a change to one rule's label doesn't make the
  // whole list render.
  const label = useSelector((state: RootState) => getRuleCardLabel(state, profileId, section));
  const path = useSelector((state: RootState) => findSectionPath(state, profileId, section));
  // Each visible section needs an entry in the looks; without one, taking it apart here would
  // throw.
  const { name, description, icon, iconFamily } = getRuleLooks()[section];
  // A path such as /profiles/7/rules becomes the link #/profiles/7/rules. Without a path there is
  // no link to follow, but a click is still handled by openProfileSection, which takes the profile
  // first and then the section.
  return (
    <EntryCard
      title={name}
      subtitle={description}
      icon={icon}
      iconFamily={iconFamily}
      footer={renderLabel(label)}
      disabled={isLocked}
      compact={isMobile}
      width="100%"
      testId={`ProfileRuleCard__${section}`}
      href={path && `#${path}`}
      onClick={() => dispatch(openProfileSection(profileId)(section))}
    />
  );
}

/** One card for each rule that leads to the rule's page. */
export function RulesList(props: RulesListProps) {
  // The selector gets the state alone, so the profileId prop has no part in choosing the sections.
  // sameValue decides whether a newly selected list counts as a change.
  const sections = useSelector(getVisibleRules, sameValue);
  return (
    <Layout className="par-profile-rules-list" testId="profile-rules-list">
      {sections.map((section) => (
        <ProfileRuleCard key={section} section={section} {...props} />
      ))}
    </Layout>
  );
}
