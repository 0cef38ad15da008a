import { getFrameUrl, watchFrame } from './watchFrame';

export interface WebPageRequest {
  readonly url: URL;
  /** The accessible name of the frame until the page's title is known. */
  readonly name: string;
  /**
   * The element that contains the frame in browsers. Phones use a native view that covers the app.
   */
  readonly container: HTMLElement;
  /** Whether users can zoom the page on phones. Browsers always allow it. */
  readonly canZoom: boolean;
  /** Whether the page belongs to the company's website, and may use the camera and microphone. */
  readonly isTrusted: boolean;
  /**
   * The texts of the native view's confirmation before it closes. The app's own dialogs would be
   * behind the view.
   */
  readonly leaveDialog: {
    readonly title: string;
    readonly text: string;
    readonly leave: string;
    readonly stay: string;
  };
  /** Called with each URL that the page opens. Browsers hide URLs of other origins. */
  readonly onNavigated: (url: URL) => void;
  readonly onLoaded: (page: LoadedPage) => void;
  /**
   * Called with `true` when the page has submitted a form, and with `false` when the user enters
   * something. Only works on pages of the app's own server.
   */
  readonly onFormSent: (isSent: boolean) => void;
  readonly onFailed: () => void;
  /** Called when the user has closed the native view, or when it couldn't open. */
  readonly onClosed: () => void;
}

interface LoadedPage {
  readonly title?: string;
  /**
   * Whether the frame may show only an error message of the browser. Many websites forbid frames,
   * and browsers don't report that to the app.
   */
  readonly mayBeBlocked: boolean;
}

export interface WebPage {
  close(): void;
  /** Hides the native view, because it would cover the page or popup that was opened above it. */
  hide(): void;
  /**
   * Shows the native view again. Returns false if another one has replaced it. The page must then
   * be opened again.
   */
  show(): boolean;
}

export type OpenWebPage = (request: WebPageRequest) => WebPage;

export function openFramePage(request: WebPageRequest): WebPage {
  const frame = document.createElement('iframe');
  frame.title = request.name;
  frame.sandbox.add(...sandboxPermissions);
  if (request.isTrusted) frame.allow = 'camera; microphone';
  frame.style.cssText =
    'display: block; border: 0; inline-size: 100%; block-size: 100%; visibility: hidden';
  const reportUrl = () => {
    const url = getFrameUrl(frame);
    if (url) request.onNavigated(url);
  };
  let isSending = false;
  const observeForms = () => {
    request.onFormSent(isSending);
    isSending = false;
    frame.contentDocument?.addEventListener('input', () => request.onFormSent(false));
    // Events in a frame don't reach the app's window. Forward them, because `syncBrowserHistory`
    // uses them to detect user activity.
    for (const type of ['pointerup', 'keydown']) {
      frame.contentDocument?.addEventListener(type, () => window.dispatchEvent(new Event(type)));
    }
    frame.contentDocument?.addEventListener('submit', ({ target }) => {
      isSending = (target as HTMLFormElement).method === 'post';
    });
  };
  let wasCrossOrigin = false;
  const stop = watchFrame(frame, {
    url: request.url.href,
    onLoaded(isCrossOrigin) {
      // Only the first page of another origin counts as possibly blocked. Later ones were opened by
      // its links.
      const mayBeBlocked = isCrossOrigin && !wasCrossOrigin;
      wasCrossOrigin = isCrossOrigin;
      const title = frame.contentDocument?.title;
      if (title) frame.title = title;
      frame.style.visibility = '';
      request.onLoaded({ title, mayBeBlocked });
      observeForms();
      reportUrl();
      // Many websites change their URL without loading a new page.
      if (isCrossOrigin) return;
      frame.contentWindow?.navigation?.addEventListener('currententrychange', reportUrl);
    },
    onUnreachable() {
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

/**
 * Pages get all permissions that they need, but not `allow-top-navigation`, which could replace the
 * whole app with another website.
 */
const sandboxPermissions = [
  'allow-scripts',
  'allow-same-origin',
  'allow-forms',
  'allow-modals',
  'allow-popups',
  'allow-popups-to-escape-sandbox',
  'allow-downloads',
];
