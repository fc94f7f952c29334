/*
 * Draws a video's still image with a play icon, both inside one wrapper. The minimum sides become
 * class modifiers on the image, while className and the test id go to the outermost div. The test
 * id is built from the parent's id and the component's own.
 */
import { memo } from 'react';
import { kitClassNames } from '~/kit/base/classNames';
import { joinTestIds, kitTestId } from '~/kit/base/testIds';
import { Icon } from '~/kit/icons/Icon';
import { IconColor, IconFamily, IconSize, IconType } from '~/kit/icons/iconType';
import './ListThumbnail.css';
import './ListThumbnail.generated.css';

/**
 * A side ends up in a class name and not in an inline style, so a new step here also needs a
 * matching rule in the stylesheet.
 */
type ImageSide = 50 | 100 | 150 | 200 | 250 | 300 | 350 | 400;

interface ListThumbnailProps {
  thumbnailUrl: string;
  altTextThumnail?: string;
  /**
   * Number and string give the same class: 150 and '150' both end in min-height-150. Without a
   * value no modifier is added.
   */
  imageMinHeight?: ImageSide | `${ImageSide}`;
  imageMinWidth?: ImageSide | `${ImageSide}`;
  className?: string;
  testId?: string;
  parentTestId?: string;
}

/** The still of a video, with the sign that it can be played. */
export const ListThumbnail = memo(function ListThumbnail({
  thumbnailUrl,
  altTextThumnail = '',
  imageMinHeight,
  imageMinWidth,
  className,
  testId,
  parentTestId,
}: ListThumbnailProps) {
  return (
    <div
      className={kitClassNames('rck-list-thumbnail', className)}
      data-testid={kitTestId('ListThumbnail', joinTestIds(parentTestId, testId))}
    >
      <div className="rck-list-thumbnail__wrapper">
        <div className="rck-list-thumbnail__wrapper__opacity-layer" />
        <img
          role="presentation"
          src={thumbnailUrl}
          alt={altTextThumnail}
          className={kitClassNames(
            'rck-list-thumbnail__wrapper__thumb',
            imageMinWidth && `rck-list-thumbnail__wrapper__thumb--min-width-${imageMinWidth}`,
            imageMinHeight && `rck-list-thumbnail__wrapper__thumb--min-height-${imageMinHeight}`,
          )}
        />
        <Icon
          type={IconType.playCircle}
          family={IconFamily.regular}
          color={IconColor.contrast}
          size={IconSize.x2}
          className="rck-list-thumbnail__wrapper__icon"
        />
      </div>
    </div>
  );
});
