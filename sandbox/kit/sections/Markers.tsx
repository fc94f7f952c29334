/*
 * Presents tags, badges, avatars and related markers in many combinations of type, size and
 * colour. Most rows come from mapping over the kit's own value lists, so a value added there shows
 * up here without a change. An inline picture serves as image for the tags and avatars that need
 * one. A single counter, raised by one clickable tag, is the only state.
 */
import { useState } from 'react';
import { ColorType } from '~/kit/base/colorType';
import { Avatar } from '~/kit/icons/Avatar';
import { AvatarDefaultIcon } from '~/kit/icons/avatarDefaultIcon';
import { AvatarSize } from '~/kit/icons/avatarSize';
import { Badge } from '~/kit/icons/Badge';
import { BadgeType } from '~/kit/icons/badgeType';
import { BrandsHeader } from '~/kit/icons/BrandsHeader';
import { CircleBadge } from '~/kit/icons/CircleBadge';
import { Icon } from '~/kit/icons/Icon';
import { IconType } from '~/kit/icons/iconType';
import { IconWithBadge } from '~/kit/icons/IconWithBadge';
import { Tag } from '~/kit/icons/Tag';
import { Example, Row } from '../Example';

export const title = 'Tags, badges, avatars';

/**
 * A small portrait as a data URL, so it needs no file or request. Encoding is required because the
 * SVG contains "#", which would start the fragment of a URL and cut the image off: "#cfcfff"
 * becomes "%23cfcfff". The prefix stays outside the call, since its colon, slash and comma must
 * not be encoded. The xmlns attribute has to remain, because an SVG loaded as an image is parsed
 * as a document of its own.
 */
const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 96 96"><path fill="#cfcfff" d="M0 0h96v96H0z"/>
  <path fill="#2f2f75" d="M16 96a32 32 0 0 1 64 0Z"/><circle cx="48" cy="44" r="20" fill="#f0a583"/></svg>`,
)}`;

/**
 * Takes the keys, not the values, because the keys are what the avatar's icon prop is given.
 * Object.keys is typed as string[], so the cast restores the narrower type; it holds as long as
 * that type describes the keys of the object.
 */
const defaultIcons = Object.keys(AvatarDefaultIcon) as AvatarDefaultIcon[];
/**
 * Used for the numbered circles in three sizes and again for the plain dots. The constant
 * assertion keeps the literal types that the color prop is checked against.
 */
const badgeColors = ['brand', 'grey', 'dark-grey', 'green', 'orange', 'red'] as const;

/**
 * Apart from the clickable tag, the samples have no handlers, so the section renders again just
 * when the counter changes.
 */
export default function Markers() {
  // Shown in the tag's own text, from "Pressed 0 times" upwards. The next value is computed from
  // the one in the current render, so two calls before a new render would add one, not two.
  const [clicks, setClicks] = useState(0);

  // The first tag row adds "report" to the colour types, and the inverted row leaves it out; its
  // constant assertion stops the array from widening to plain strings. One tag has both an image
  // path and an icon, to show the icon taking over when the picture cannot load. Each size of
  // circle badge gets eight samples: six colours with 5, one with 120 against a maximum of 99, and
  // one icon. The avatars that contain {7} pass a number as child where others pass text, and the
  // button and picture-less link variants carry an aria-label as their accessible name.
  return (
    <>
      <Example title="Tags">
        <Row>
          {[...Object.values(ColorType), 'report' as const].map((type) => (
            <Tag key={type} type={type} text={type} />
          ))}
        </Row>
        <Row>
          {Object.values(ColorType).map((type) => (
            <Tag key={type} type={type} text={type} size="small" invertColor />
          ))}
        </Row>
      </Example>

      <Example title="Tags with a picture">
        <Row>
          <Tag type="secondary" iconType={IconType.hourglassHalf} text="Time left: 55m" />
          <Tag type="warning" iconType={IconType.circleArrowUp} text="20 % from week before" />
          <Tag type="success" size="large" iconType={IconType.check} text="Large" />
          <Tag type="booster" size="small" variant="rounded" text="Earn a reward" />
          <Tag type="school" iconType={IconType.school} iconPosition="right" text="School" />
          <Tag iconType={IconType.shieldCheck} iconProps={{ ariaLabel: 'Protected' }} />
          <Tag
            type="gray"
            iconType={IconType.incomingCall}
            iconProps={{ source: 'custom' }}
            text="Incoming"
          />
          <Tag type="gray" imageSrc={PICTURE} text="Picture" />
          <Tag
            type="gray"
            imageSrc="/missing.png"
            iconType={IconType.globe}
            text="Icon instead of a lost picture"
            testId="lost-picture"
          />
          <Tag
            type="secondary"
            variant="rounded"
            iconType={IconType.plus}
            text={`Pressed ${clicks} times`}
            testId="pressed"
            className="gallery-pressed"
            onClick={() => setClicks(clicks + 1)}
          />
        </Row>
        <Row>
          <Tag
            type="warning"
            iconType={IconType.exclamationTriangle}
            text="Geräteübergreifende Bildschirmzeitbeschränkung vorübergehend ausgesetzt"
          />
        </Row>
      </Example>

      <Example title="Badges">
        <Row>
          {Object.values(BadgeType).map((type) => (
            <Badge key={type} type={type} text={type} />
          ))}
        </Row>
        <Row>
          {Object.values(BadgeType).map((type) => (
            <Badge key={type} type={type} text={type} size="small" />
          ))}
        </Row>
      </Example>

      <Example title="Circle badges">
        {([32, 24, 16] as const).map((size) => (
          <Row key={size}>
            {badgeColors.map((color) => (
              <CircleBadge key={color} variant="number" value={5} color={color} size={size} />
            ))}
            <CircleBadge variant="number" value={120} max={99} size={size} color="red" />
            <CircleBadge variant="icon" icon={IconType.check} size={size} color="green" />
          </Row>
        ))}
        <Row>
          {badgeColors.map((color) => (
            <CircleBadge key={color} variant="plain" size={12} color={color} />
          ))}
          <CircleBadge variant="plain" size={8} color="red" hasBorder={false} />
        </Row>
      </Example>

      <Example title="Icon with a badge">
        <Row>
          <IconWithBadge icon={<Icon type={IconType.bell} size="lg" color="black" />} showBadge />
          <IconWithBadge
            icon={<Icon type={IconType.bell} size="x2" color="black" />}
            showBadge
            badgePosition="right"
            badgeColor="error"
          />
          <IconWithBadge icon={<Icon type={IconType.bell} size="lg" color="black" />} />
        </Row>
      </Example>

      <Example title="Platforms">
        <BrandsHeader />
      </Example>

      <Example title="Avatars" wide>
        <Row>
          {Object.values(AvatarSize).map((size) => (
            <Avatar key={size} size={size} src={PICTURE} alt="" icon="status_online" />
          ))}
          {Object.values(AvatarSize).map((size) => (
            <Avatar key={size} size={size} emptyBackground icon="status_paused">
              mila
            </Avatar>
          ))}
        </Row>
        <Row>
          {defaultIcons.map((icon) => (
            <Avatar key={icon} src={PICTURE} icon={icon} />
          ))}
          {(['brand', 'grey', 'success', 'warning', 'error'] as const).map((color) => (
            <Avatar key={color} src={PICTURE} icon={IconType.clock} iconColor={color} />
          ))}
          {(['brand', 'grey', 'success', 'warning', 'error'] as const).map((color) => (
            <Avatar
              key={color}
              emptyBackground
              icon={IconType.star}
              iconColor="white"
              iconBackground={color}
            >
              {7}
            </Avatar>
          ))}
          <Avatar renderAs="button" src={PICTURE} icon="pencil" aria-label="Edit picture" />
          <Avatar renderAs="link" href="#avatar" emptyBackground aria-label="Oskar">
            Oskar
          </Avatar>
          <Avatar>
            <Icon type={IconType.user} size="x2" />
          </Avatar>
        </Row>
      </Example>
    </>
  );
}
