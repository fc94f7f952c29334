import '~/kit/base/fonts.css';
import '~/kit/base/tokens.css';
import '~/kit/base/base.css';
import './instrument';
import { start } from './start';

start();
