/*
 * Lists the websites that have a rule of their own, or a placeholder when there are none, with one
 * sheet shared by the rows. The host identifies a website throughout: it is the row's key and id,
 * it finds the action for the sheet, and it is what `changeWebsite` and `removeWebsite` receive.
 * `toWebsiteName` is applied just for display, so its result must not be passed to those.
 */
import { useSelector } from 'react-redux';
import { WEBFILTER_ALLOW } from '~/config/codes/rules';
import { translate } from '~/config/translate';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconSize, IconType } from '~/kit/icons/iconType';
import { ChoiceSheet } from '~/shell/widgets/choiceSheet/ChoiceSheet';
import { ChoiceSheetAction } from '~/shell/widgets/choiceSheet/ChoiceSheetAction';
import { useFocusAfterRemoval } from '~/shell/widgets/useFocusAfterRemoval';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { toWebsiteName } from '~/state/rules/web/websiteName';
import { getWebDomainRulesByAction } from '~/state/rules/web/webRuleSelectors';
import { useRuleSheet } from './useRuleSheet';
import { getWebChoices, WEBSITE_ACTIONS } from './webActions';
import { changeWebsite, removeWebsite } from './webFilterThunks';
import { WebRuleRow } from './WebRuleRow';
import { WebRulesInstruction } from './WebRulesInstruction';

/**
 * The stem of the sheet's test ids: its choices, title and remove row add their own endings to it.
 */
const SHEET = 'web-filter-exception-action-sheet';

export function WebExceptionsTab({ profileId }: { readonly profileId: string }) {
  const dispatch = useAppDispatch();
  const websites = useSelector((state: RootState) => getWebDomainRulesByAction(state, profileId));
  // The ref goes on the element around both the list and the placeholder. That element stays
  // mounted when the last website is removed, whereas a ref on the list itself would then be
  // empty.
  const area = useFocusAfterRemoval<HTMLDivElement>(websites);
  // `openId` gets another name because the ids here are hosts; the rest keeps what controls the
  // sheet.
  const { openId: openHost, ...sheet } = useRuleSheet();
  // The list holds pairs of host and action. For an open host with the pair [host, block] this
  // gives block. Once that website is removed no pair matches, and the sheet, which may still be
  // closing, falls back to allow instead of failing.
  const openAction = websites?.find(([host]) => host === openHost)?.[1] ?? WEBFILTER_ALLOW;

  return (
    <>
      <WebRulesInstruction
        text={translate(
          'Set rules for specific websites. These rules override app and category settings and apply at all times, including during routines.',
        )}
      />
      <div ref={area}>
        {websites?.length ? (
          <ul className="par-web-rules">
            {websites.map(([host, action]) => (
              <WebRuleRow
                key={host}
                id={host}
                icon={IconType.globe}
                label={toWebsiteName(host)}
                action={action}
                onOpen={sheet.open}
                testIdPrefix="trigger-web-filter-exception"
              />
            ))}
          </ul>
        ) : (
          <EmptyPlaceholder
            centered
            icon={<Icon type={IconType.globe} size={IconSize.x5} color={IconColor.grayLight} />}
            text={translate('No exception created')}
          />
        )}
      </div>
      <ChoiceSheet
        isOpen={sheet.isOpen}
        onOpenChange={sheet.onOpenChange}
        title={toWebsiteName(openHost)}
        choices={getWebChoices(WEBSITE_ACTIONS, `${SHEET}-option`)}
        value={openAction}
        onSave={(action) => void dispatch(changeWebsite(profileId, openHost, action))}
        renderMore={() => (
          <ChoiceSheetAction
            icon={<Icon square type={IconType.trashAlt} color={IconColor.secondary} />}
            label={translate('Remove exception')}
            onClick={() => void dispatch(removeWebsite(profileId, openHost))}
            testId={`${SHEET}-option-RemoveException`}
          />
        )}
        testId={SHEET}
        titleTestId={`${SHEET}-title`}
        saveTestId="save-web-filter-exception-rule"
        cancelTestId="cancel-web-filter-exception-rule"
      />
    </>
  );
}
