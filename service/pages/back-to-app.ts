import { escapeText } from '../markup';
import { iconDrawing } from '../pictures/icon';
import type { RequestContext } from '../request-context';

/** When the app sees this URL, it closes the web page and shows its home page. */
const startPage = ({ url }: Pick<RequestContext, 'url'>) =>
  `/chef/home/dashboard${escapeText(url.search)}`;

/** Returns a button that leads back to the app. The label is HTML. */
export const backToAppLink = (call: Pick<RequestContext, 'url'>, label = 'Back to the app') =>
  `<a class="button" href="${startPage(call)}">${label}</a>`;

/** Returns the back arrow for the bar of a page. */
export const backToAppArrow = (call: Pick<RequestContext, 'url'>, label: string) =>
  `<a class="back" href="${startPage(call)}" aria-label="${label}">${iconDrawing('arrowBack')}</a>`;
