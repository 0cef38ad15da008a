import type { Call } from '../call';
import { escapeText } from '../markup';
import { drawingOf } from '../pictures/sign';

/** The app closes the page when it sees this address, and shows its own start page. */
const startPage = ({ url }: Pick<Call, 'url'>) => `/chef/home/dashboard${escapeText(url.search)}`;

/** Labels are markup, as all that pages are made of. */
export const backToApp = (call: Pick<Call, 'url'>, label = 'Back to the app') =>
  `<a class="button" href="${startPage(call)}">${label}</a>`;

/** The same as the arrow in a page's bar. */
export const arrowToApp = (call: Pick<Call, 'url'>, label: string) =>
  `<a class="back" href="${startPage(call)}" aria-label="${label}">${drawingOf('arrowBack')}</a>`;
