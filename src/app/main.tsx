import '~/kit/base/fonts.css';
import '~/kit/base/tokens.css';
import '~/kit/base/base.css';
import './instrument';
import './earlySession';

// Apart, so that what stands above runs while a slow phone still reads the rest.
void import('./start').then(({ start }) => start());
