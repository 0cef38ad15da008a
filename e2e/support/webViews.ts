interface View {
  readonly id: string;
  readonly url: string;
  readonly openedAt: number;
  isHidden: boolean;
}

type Id = { readonly id: string };

/** Duration of the fade animation on iOS, in milliseconds. */
const FADE = 300;

/** Simulates the native web views, which cover the app and each other. */
export class WebViews {
  /** Whether views fade, as on iOS. While one fades, others can't be opened or closed. */
  isFading = false;
  private views: View[] = [];
  private openedCount = 0;
  private leftAt = 0;

  readonly replies = {
    'CapgoInAppBrowser.openWebView': ({ url }: { url: string }) => {
      // The app has to close a hidden view before it opens another one.
      if (this.views.some(({ isHidden }) => isHidden))
        throw new Error('A hidden page is still open');
      const id = `view ${++this.openedCount}`;
      // iOS closes the new view together with the one that is fading out, but reports success.
      if (this.fadesSince(this.leftAt)) return { id };
      this.views.push({ id, url, openedAt: Date.now(), isHidden: false });
      return { id };
    },
    'CapgoInAppBrowser.hide': ({ id }: Id) => void Object.assign(this.find(id), { isHidden: true }),
    'CapgoInAppBrowser.show': ({ id }: Id) =>
      void Object.assign(this.find(id), { isHidden: false }),
    'CapgoInAppBrowser.close': ({ id = this.views.at(-1)?.id ?? '' }: Partial<Id>) => {
      const closedView = this.find(id);
      // iOS ignores the call, but reports success.
      if (this.fadesSince(closedView.openedAt)) return;
      this.views = this.views.filter((view) => view !== closedView);
    },
  };

  /** Whether any view is open. iOS then opens no other view above the app. */
  get hasOpenViews(): boolean {
    return this.views.length > 0 || this.fadesSince(this.leftAt);
  }

  /** The URL path of the web page that covers the app. */
  get visibleView(): string | undefined {
    const view = this.views.findLast(({ isHidden }) => !isHidden);
    return view && new URL(view.url).pathname;
  }

  /** Simulates a tap on the back arrow of the view, and returns the data of the close event. */
  closeFromView(): object {
    const closedView = this.views.pop();
    this.leftAt = Date.now();
    return { id: closedView?.id, url: closedView?.url };
  }

  private fadesSince(time: number): boolean {
    return this.isFading && Date.now() - time < FADE;
  }

  private find(id: string): View {
    const view = this.views.find((view) => view.id === id);
    if (!view) throw new Error('WebView is not initialized');
    return view;
  }
}
