import letters from '@fontsource-variable/inter/wght.css?inline';
import theme from '#/views/theme/theme.css?raw';
import tints from '#/views/theme/tints.css?raw';
import moments from './moments.css?inline';
import recognition from './recognition.css?inline';
import store from './store.css?inline';
import website from './website.css?inline';

/** The styles of all web pages. They use the theme of the app, without its imports for Ionic. */
export const style = [
  letters,
  theme.replace(/^@import .*$/gm, ''),
  tints,
  website,
  moments,
  recognition,
  store,
].join('\n');
