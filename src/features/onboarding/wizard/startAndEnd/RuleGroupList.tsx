/*
 * Renders groups of rules as a list: an icon, a title, the lines below it and, for an active
 * group, a check mark. It holds no state of its own.
 */
import { translate } from '~/config/translate';
import { Icon } from '~/kit/icons/Icon';
import { IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import { Text } from '~/kit/text/Text';
import './RuleGroupList.css';

export interface RuleGroup {
  readonly icon: IconType;
  /**
   * Serves as the React key of the group too, so two groups of one list must not share a title.
   */
  readonly title: string;
  /**
   * Each line is its own key, so none may occur twice in a group. Left out, the group shows just
   * its title.
   */
  readonly lines?: readonly string[];
  readonly isActive?: boolean;
}

/** What the wizard takes care of, in a few words. */
export function RuleGroupList({ groups }: { readonly groups: readonly RuleGroup[] }) {
  return (
    <ul className="par-rule-groups">
      {groups.map(({ icon, title, lines = [], isActive = false }) => (
        <li key={title} className="par-rule-groups__group">
          <Icon type={icon} size={IconSize.lg} color="secondary" square />
          <div className="par-rule-groups__texts">
            <Text variant="body-1-semibold" color="grey-500">
              {title}
            </Text>
            {lines.map((line) => (
              <Text key={line} variant="body-2-regular" renderAs="p">
                {line}
              </Text>
            ))}
          </div>
          {isActive && (
            <Icon
              type={IconType.checkCircle}
              family={IconFamily.solid}
              size={IconSize.lg}
              color="success"
              aria-label={translate('Active /rules/')}
            />
          )}
        </li>
      ))}
    </ul>
  );
}
