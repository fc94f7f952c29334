import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { ACTIVITY_CARD_TYPE, type ActivityCardType } from '~/config/screens/summaryCards';
import { tenant } from '~/config/tenant';
import { translate } from '~/config/translate';
import { Button } from '~/kit/buttons/Button';
import { ButtonType } from '~/kit/buttons/buttonType';
import { IconType } from '~/kit/icons/iconType';
import { ModalText } from '~/kit/overlay/modal/ModalText';
import { useLeaveEmptyModal } from '~/shell/hosts/useLeaveEmptyModal';
import { InfoModal } from '~/shell/dialogs/InfoModal';
import type { RootState } from '~/state/core/rootState';
import { useAppDispatch } from '~/state/core/useAppDispatch';
import { openExternal } from '~/state/navigation/openers/outside';
import { getQueryParam } from '~/state/navigation/routingSelectors';

const { public_site } = tenant.tenant.marketing;

interface Explanation {
  readonly title: string;
  readonly icon: IconType;
  readonly paragraphs: readonly ReactNode[];
}

const EXPLANATIONS: Readonly<Record<ActivityCardType, () => Explanation>> = {
  top: () => ({
    title: translate('Top activity'),
    icon: IconType.infoCircle,
    paragraphs: [
      translate('See how long your child spent on specific web categories and apps.'),
      translate('The percentage refers to the amount of time your child has spent so far.'),
    ],
  }),
  questionable: () => ({
    title: translate('Questionable activity'),
    icon: IconType.infoCircle,
    paragraphs: [
      translate('See any blocked web categories your child tried to access unsuccessfully.'),
    ],
  }),
  search: () => ({
    title: translate('Search activity'),
    icon: IconType.search,
    paragraphs: [
      translate(
        'See how many times your child searched for specific individual words, ranked from most to least often. We only list individual words, not the entire term they searched for.',
      ),
      translate('Go to the Activity Timeline to see whole search terms.'),
    ],
  }),
  callsAndSms: () => ({
    title: translate('Calls & messages'),
    icon: IconType.phone,
    paragraphs: [
      translate(
        'See who your child has exchanged calls with and view the content of their messages.',
      ),
      translate("Learn how to activate this feature for your child's devices:"),
    ],
  }),
  appsAndWebActivity: () => ({
    title: translate('Apps and Web Activity'),
    icon: IconType.chartColumn,
    paragraphs: [
      translate(
        'See specific websites your child visited, which apps they used and how much time they spent on each. Any websites belonging to categories or domains you marked as “Alert me” will be highlighted.',
      ),
    ],
  }),
  blockedWebs: () => ({
    title: translate('Blocked web activity'),
    icon: IconType.ban,
    paragraphs: [
      translate(
        'See the URL of any websites your child tried to access unsuccessfully, as well as the category assigned to it. View how many times your child tried to access each page from most to least attempts.',
      ),
    ],
  }),
  youtube: () => ({
    title: translate('YouTube Summary'),
    icon: IconType.youtube,
    paragraphs: [
      translate("See your child's YouTube searches and the number of videos they've watched."),
      translate('Select {1}See videos{/1} to watch the videos yourself.', {
        1: () => <strong>{translate('See watched videos')}</strong>,
      }),
    ],
  }),
  timeSpent: () => ({
    title: translate('Device time'),
    icon: IconType.clock,
    paragraphs: [
      translate("Screen time is the amount of time that the device's screen is active."),
      translate("See your child's screen time and if they've reached the limit you've set."),
      translate('Add extra time to extend the limit if you want.'),
    ],
  }),
};

function SetupLinks() {
  const dispatch = useAppDispatch();
  const links = [
    [translate('Set up for Android'), public_site.help_android_how_to_setup_calls_sms],
    [translate('Set up for iOS'), public_site.help_ios_how_to_setup_calls_sms],
  ] as const;
  return links.map(([text, address]) => (
    <Button
      key={address}
      buttonType={ButtonType.plain}
      block
      onClick={() => dispatch(openExternal(address))}
    >
      {text} &gt;
    </Button>
  ));
}

const getCardType = (state: RootState) =>
  getQueryParam(state, 'type') ?? ACTIVITY_CARD_TYPE.AppsAndWebActivity;

function isCardType(type: string): type is ActivityCardType {
  return Object.hasOwn(EXPLANATIONS, type);
}

/** Says what a card of a child's summary shows. */
export function SummaryCardInfoModal() {
  const type = useSelector(getCardType);
  useLeaveEmptyModal(!isCardType(type));
  if (!isCardType(type)) return null;

  const { title, icon, paragraphs } = EXPLANATIONS[type]();
  return (
    <InfoModal title={title} icon={icon}>
      <>
        {paragraphs.map((paragraph, index) => (
          <ModalText key={index}>{paragraph}</ModalText>
        ))}
        {type === ACTIVITY_CARD_TYPE.CallsAndSms && <SetupLinks />}
      </>
    </InfoModal>
  );
}
