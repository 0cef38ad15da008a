import { getFrameUrl, watchFrame } from './watchFrame';

export interface WebPageRequest {
  readonly url: URL;
  /** What a screen reader calls the page as long as its own title can't be known. */
  readonly name: string;
  /** Where a browser shows the page. A phone lays a view of its own over the whole app. */
  readonly container: HTMLElement;
  /** Otherwise a phone holds the page at its size. A browser's zoom is the user's own business. */
  readonly canZoom: boolean;
  /** The service's own page: it may use camera and microphone. */
  readonly isTrusted: boolean;
  /** What a phone's view asks before it closes, since it lies above the app's own dialogs. */
  readonly leaveDialog: {
    readonly title: string;
    readonly text: string;
    readonly leave: string;
    readonly stay: string;
  };
  /** Each address the page goes to, as far as it can be known: a browser hides those of others. */
  readonly onNavigated: (address: URL) => void;
  readonly onLoaded: (page: LoadedPage) => void;
  /** What was entered has been sent, or more is being entered. Only the app's own server lets that be known. */
  readonly onFormSent: (isSent: boolean) => void;
  /** The page can't be had: the app says so, rather than the browser in its own way. */
  readonly onFailed: () => void;
  /** The user closed the phone's view. */
  readonly onClosed: () => void;
}

interface LoadedPage {
  readonly title?: string;
  /**
   * The app can't see into the page that it has asked for. Many websites forbid to be shown inside a page,
   * and a browser then shows a message of its own there, without telling the app.
   */
  readonly mayBeBlocked: boolean;
}

export interface WebPage {
  close(): void;
  /** Something else is on top of the page by now, and the phone's view would lie above it. */
  hide(): void;
  /** The page is on top again. False where another one has taken its view: then it opens anew. */
  show(): boolean;
}

/** Shows a page of the web inside the app. */
export type OpenWebPage = (request: WebPageRequest) => WebPage;

/** In a browser it is a frame. */
export function openFramePage(request: WebPageRequest): WebPage {
  const frame = document.createElement('iframe');
  frame.title = request.name;
  frame.sandbox.add(...sandboxPermissions);
  if (request.isTrusted) frame.allow = 'camera; microphone';
  frame.style.cssText =
    'display: block; border: 0; inline-size: 100%; block-size: 100%; visibility: hidden';
  const report = () => {
    const address = getFrameUrl(frame);
    if (address) request.onNavigated(address);
  };
  let isSending = false;
  const followEntries = () => {
    request.onFormSent(isSending);
    isSending = false;
    frame.contentDocument?.addEventListener('input', () => request.onFormSent(false));
    // Who uses the page uses the app, which hears nothing of a frame's events by itself.
    for (const use of ['pointerup', 'keydown']) {
      frame.contentDocument?.addEventListener(use, () => window.dispatchEvent(new Event(use)));
    }
    frame.contentDocument?.addEventListener('submit', ({ target }) => {
      isSending = (target as HTMLFormElement).method === 'post';
    });
  };
  let wasElsewhere = false;
  const stop = watchFrame(frame, {
    address: request.url.href,
    onLoaded(isElsewhere) {
      // Where its links lead from there, the app can't know.
      const mayBeBlocked = isElsewhere && !wasElsewhere;
      wasElsewhere = isElsewhere;
      const title = frame.contentDocument?.title;
      if (title) frame.title = title;
      frame.style.visibility = '';
      request.onLoaded({ title, mayBeBlocked });
      followEntries();
      report();
      // Many websites change their address without loading another page.
      if (isElsewhere) return;
      frame.contentWindow?.navigation?.addEventListener('currententrychange', report);
    },
    onLost() {
      frame.style.visibility = 'hidden';
      request.onFailed();
    },
  });
  frame.src = request.url.href;
  request.container.append(frame);
  const close = () => {
    stop();
    frame.remove();
  };
  return { close, hide() {}, show: () => true };
}

/** All that a page needs, except to lead the whole app elsewhere: a link in our own may end anywhere. */
const sandboxPermissions = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-modals',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-downloads',
];
