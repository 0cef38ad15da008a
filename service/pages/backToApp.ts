import type { Call } from '../call';
import { escapeText } from '../markup';
import { drawingOf } from '../pictures/sign';

/** When the app sees this URL, it closes the web page and shows its home page. */
const startPage = ({ url }: Pick<Call, 'url'>) => `/chef/home/dashboard${escapeText(url.search)}`;

/** Returns a button that leads back to the app. The label is HTML. */
export const backToApp = (call: Pick<Call, 'url'>, label = 'Back to the app') =>
  `<a class="button" href="${startPage(call)}">${label}</a>`;

/** Returns the back arrow for the bar of a page. */
export const arrowToApp = (call: Pick<Call, 'url'>, label: string) =>
  `<a class="back" href="${startPage(call)}" aria-label="${label}">${drawingOf('arrowBack')}</a>`;
