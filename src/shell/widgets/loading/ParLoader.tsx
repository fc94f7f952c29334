/*
 * Draws a ring out of empty divs inside an output element, which holds no text of its own: the
 * translated aria-label gives it a name.
 */
import { translate } from '~/config/translate';
import { kitClassNames } from '~/kit/base/classNames';
import './ParLoader.css';

interface ParLoaderProps {
  /**
   * The value goes into the class list as it stands, so 'xxs' adds a class xxs; a new size needs
   * its own style rule.
   */
  readonly size?: 'small' | 'xxs';
  readonly className?: string;
  readonly testId?: string;
}

/** Turns while something loads; only after a moment, so that quick answers don't flicker. */
export function ParLoader({ size = 'small', className, testId = 'parLoader' }: ParLoaderProps) {
  return (
    <output
      aria-label={translate('Loading...')}
      className={kitClassNames('preloader-wrapper', 'active', size, className)}
      data-testid={testId}
    >
      <div className="spinner-layer">
        <div className="circle-clipper left">
          <div className="circle" />
        </div>
        <div className="gap-patch">
          <div className="circle" />
        </div>
        <div className="circle-clipper right">
          <div className="circle" />
        </div>
      </div>
    </output>
  );
}
