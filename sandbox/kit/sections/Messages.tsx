/*
 * Lays out the kit's message components in one sandbox section, so that their types, colours and
 * close buttons can be compared side by side. The alert boxes are driven by the values of
 * AlertBoxType, and two lookup tables supply the icon and the text for a given type. Closable is
 * the part with state: it feeds the presses on two close buttons into one visible counter. The
 * remaining examples are fixed markup with no state here.
 */
import { useState } from 'react';
import { AlertBox } from '~/kit/cards/AlertBox';
import { Banner } from '~/kit/cards/Banner';
import { AlertBoxType } from '~/kit/cards/cardType';
import { EmptyPlaceholder } from '~/kit/cards/EmptyPlaceholder';
import { GroupHeader } from '~/kit/cards/GroupHeader';
import { StyledInstruction } from '~/kit/cards/StyledInstruction';
import { Icon } from '~/kit/icons/Icon';
import { IconSize, IconType } from '~/kit/icons/iconType';
import { Example, Row } from '../Example';

export const title = 'Messages';

/**
 * Partial because info, booster and blue have no icon of their own: for them ICONS[type] is
 * undefined, and the box gets showInfoIcon without an explicit icon.
 */
const ICONS: Partial<Record<AlertBoxType, IconType>> = {
  error: IconType.exclamationCircle,
  warning: IconType.exclamationTriangle,
  success: IconType.checkCircle,
};

/**
 * A full Record, unlike ICONS, so a new AlertBoxType without a text here fails the type check
 * instead of drawing an empty box.
 */
const TEXTS: Record<AlertBoxType, string> = {
  error: "Tampering detected on Mila's tablet.",
  warning: 'Permissions missing! Some protection may not work.',
  success: 'All devices are protected.',
  info: 'Family pause replaces any existing pauses.',
  booster: 'Earn a reward for every friend.',
  blue: 'Die Schule verwaltet dieses Gerät während der Unterrichtszeit.',
};

/**
 * Nothing is taken off the page on close; the parent only counts. One press on the alert box and
 * one on the banner make the output read 2, since both share the handler.
 */
function Closable() {
  const [closed, setClosed] = useState(0);
  // Adds to the value of the current render, which is enough for single presses: React renders
  // again between two clicks.
  const close = () => setClosed(closed + 1);
  return (
    <>
      <Row>
        <AlertBox
          type={AlertBoxType.info}
          showInfoIcon
          showCloseIcon
          onClose={close}
          testId="closable"
          fullWidth
        >
          Die Änderung gilt ab morgen auf allen Geräten von Charlotte-Sophie.
        </AlertBox>
      </Row>
      <Row>
        <Banner type="primary" showCloseIcon onClose={close} testId="closable" fullWidth>
          You are all set.
        </Banner>
      </Row>
      <output data-testid="closed">{closed}</output>
    </>
  );
}

/**
 * The first two examples walk the same values and differ only in solid and centered. The inline
 * lists need "as const" so that their entries keep the literal types the props ask for, rather
 * than widening to string.
 */
export default function MessagesSection() {
  return (
    <>
      <Example title="Alert boxes">
        {Object.values(AlertBoxType).map((type) => (
          <Row key={type}>
            <AlertBox type={type} icon={ICONS[type]} showInfoIcon fullWidth>
              {TEXTS[type]}
            </AlertBox>
          </Row>
        ))}
      </Example>
      <Example title="Solid alert boxes">
        {Object.values(AlertBoxType).map((type) => (
          <Row key={type}>
            <AlertBox type={type} icon={ICONS[type]} showInfoIcon fullWidth solid centered>
              {TEXTS[type]}
            </AlertBox>
          </Row>
        ))}
      </Example>
      <Example title="Banners">
        {(['error', 'primary', 'warning', 'white'] as const).map((type) => (
          <Row key={type}>
            <Banner type={type} icon={<Icon type={IconType.bell} />} fullWidth>
              A message across the page
            </Banner>
          </Row>
        ))}
      </Example>
      <Example title="With a close button">
        <Closable />
      </Example>
      <Example title="Instructions">
        {(['error', 'primary', 'secondary', 'success', 'warning'] as const).map((color) => (
          <Row key={color}>
            <StyledInstruction color={color}>Go to Settings</StyledInstruction>
          </Row>
        ))}
      </Example>
      <Example title="Empty">
        <EmptyPlaceholder
          centered
          smallText
          icon={<Icon type={IconType.moonStars} size={IconSize.x4} />}
          text="No activity today. It will be here as soon as Mila uses her phone."
        />
      </Example>
      <Example title="Empty, on a ground">
        <EmptyPlaceholder coloredBackground text="This is the start of Mila's timeline" />
      </Example>
      <Example title="Group headers">
        <GroupHeader onClickHelp={() => undefined}>Benachrichtigungen</GroupHeader>
        <GroupHeader helpUrl="#help">Devices</GroupHeader>
        <GroupHeader>No help</GroupHeader>
      </Example>
    </>
  );
}
