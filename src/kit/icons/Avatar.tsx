/*
 * Renders a round picture, initial or free content with an optional small icon on it, as a link, a
 * button or a plain element. `Avatar` gathers the attributes and classes the three forms share and
 * builds the content once, then `renderAs` chooses the wrapper. The content and the icon know
 * nothing of that choice.
 */
import type {
  AriaAttributes,
  ComponentType,
  HTMLAttributes,
  ImgHTMLAttributes,
  MouseEventHandler,
  ReactNode,
  Ref,
} from 'react';
import { pickAriaProps } from '~/kit/base/ariaProps';
import { kitClassNames } from '~/kit/base/classNames';
import { kitTestId } from '~/kit/base/testIds';
import { Link, type RouterLinkProps } from '~/kit/buttons/Link';
import { TransparentButton } from '~/kit/buttons/TransparentButton';
import { AvatarIcon, type AvatarIconProps } from './AvatarIcon';
import { AvatarSize } from './avatarSize';
import './Avatar.css';

type ImgProps = ImgHTMLAttributes<HTMLImageElement>;

export interface AvatarProps extends AvatarIconProps, AriaAttributes {
  size?: AvatarSize;
  /**
   * Without it, or when it is empty, the children are shown instead; `srcSet` alone brings up no
   * picture.
   */
  src?: string;
  srcSet?: string;
  imgSizes?: string;
  alt?: string;
  imgLoading?: ImgProps['loading'];
  imgReferrerPolicy?: ImgProps['referrerPolicy'];
  /** Of a text or a number only the first character is shown. */
  children?: ReactNode;
  /** For an avatar without a picture. */
  emptyBackground?: boolean;
  /** Lets the content reach over the edge of the circle. */
  isFreeForm?: boolean;
  renderAs?: 'link' | 'button';
  /** The rest is for a link or a button only. */
  href?: string;
  useAsLink?: ComponentType<RouterLinkProps>;
  onClick?: MouseEventHandler<HTMLElement>;
  disabled?: boolean;
  id?: string;
  role?: HTMLAttributes<HTMLElement>['role'];
  tabIndex?: number;
  testId?: string;
  className?: string;
  ref?: Ref<HTMLElement>;
}

/**
 * Gives `undefined` for anything but text and numbers, which tells the callers to use the children
 * as they are. An empty string comes back empty and still counts as text. The number 42 gives "4".
 */
function initialOf(children: ReactNode): string | undefined {
  if (typeof children !== 'string' && typeof children !== 'number') return undefined;
  // Taking the whole code point keeps an emoji in one piece, where `text[0]` would cut it in half.
  // The `?? 0` only satisfies the type, as the text isn't empty at that point.
  const text = String(children);
  // A character beyond the common ones takes two units of text.
  return text && String.fromCodePoint(text.codePointAt(0) ?? 0);
}

function AvatarContent(props: AvatarProps) {
  const { src, srcSet, imgSizes, alt = '', imgLoading, imgReferrerPolicy, children } = props;
  return (
    <span
      className={kitClassNames(
        'rck-avatar__content',
        props.emptyBackground && 'rck-avatar__content--empty',
        props.isFreeForm && 'rck-avatar__content--free-form',
      )}
    >
      {src ? (
        <img
          loading={imgLoading}
          referrerPolicy={imgReferrerPolicy}
          sizes={imgSizes}
          srcSet={srcSet}
          src={src}
          alt={alt}
        />
      ) : (
        (initialOf(children) ?? children)
      )}
    </span>
  );
}

export function Avatar(props: AvatarProps) {
  const { size = AvatarSize.medium, renderAs, href, useAsLink, onClick, disabled, ref } = props;
  // The colour defaults are set here because `AvatarIcon` has none and leaves out the class of a
  // colour it isn't given.
  const { icon, iconColor = 'brand', iconBackground = 'white', id, role, tabIndex } = props;
  const testId = kitTestId('Avatar', props.testId);
  // Attributes are gathered by name rather than by spreading `props`, so that `iconColor`,
  // `isFreeForm` and the like don't end up on a DOM element.
  const shared = { ...pickAriaProps(props), id, role, tabIndex, 'data-testid': testId };
  // The text variant follows from the children alone, so an avatar with both a picture and a text
  // carries that class as well.
  const className = kitClassNames(
    'rck-avatar',
    `rck-avatar--size-${size}`,
    initialOf(props.children) !== undefined && 'rck-avatar--variant-text',
    props.className,
  );
  const content = (
    <>
      <AvatarContent {...props} />
      <AvatarIcon icon={icon} iconColor={iconColor} iconBackground={iconBackground} />
    </>
  );

  if (renderAs === 'link') {
    const link = { href, useAsLink, onClick, disabled, testId };
    return (
      <Link {...shared} {...link} className={kitClassNames(className, 'rck-avatar--link-like')}>
        {content}
      </Link>
    );
  }
  if (renderAs === 'button') {
    const button = { onClick, disabled, testId, ref: ref as Ref<HTMLButtonElement> };
    return (
      <TransparentButton {...shared} {...button} className={className}>
        {content}
      </TransparentButton>
    );
  }
  // `onClick`, `disabled` and `href` are not passed on here: an avatar without `renderAs` doesn't
  // react to clicks.
  return (
    <div {...shared} ref={ref as Ref<HTMLDivElement>} className={className}>
      {content}
    </div>
  );
}
