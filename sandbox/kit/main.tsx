/*
 * Draws the gallery into the page's #root. The base styles come before Gallery, so at equal
 * specificity the gallery's own rules win.
 */
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import '~/kit/base/fonts.css';
import '~/kit/base/tokens.css';
import '~/kit/base/base.css';
import { Gallery } from './Gallery';

const root = document.getElementById('root');
if (!root) throw new Error('The page has no #root');
createRoot(root).render(
  <StrictMode>
    <Gallery />
  </StrictMode>,
);
