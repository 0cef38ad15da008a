interface View {
  readonly id: string;
  readonly url: string;
  readonly openedAt: number;
  isHidden: boolean;
}

type Id = { readonly id: string };

/** Milliseconds for which iOS fades a view in or out. */
const FADE = 300;

/** A phone's views of web pages, each laid over the whole app and the ones before. */
export class WebViews {
  /** Whether views fade, as on iOS, which opens and closes no other view meanwhile. */
  isFading = false;
  private views: View[] = [];
  private opened = 0;
  private leftAt = 0;

  readonly answers = {
    'InAppBrowser.openWebView': ({ url }: { url: string }) => {
      // On an iPhone the new one would lie in the hidden one, and be as hidden.
      if (this.views.some(({ isHidden }) => isHidden))
        throw new Error('The page would stay hidden');
      const id = `view ${++this.opened}`;
      // It goes together with the one that fades out, but the call succeeds.
      if (this.fadesSince(this.leftAt)) return { id };
      this.views.push({ id, url, openedAt: Date.now(), isHidden: false });
      return { id };
    },
    'InAppBrowser.hide': ({ id }: Id) => void Object.assign(this.find(id), { isHidden: true }),
    'InAppBrowser.show': ({ id }: Id) => void Object.assign(this.find(id), { isHidden: false }),
    'InAppBrowser.close': ({ id = this.views.at(-1)?.id ?? '' }: Partial<Id>) => {
      const closed = this.find(id);
      // The call succeeds here too.
      if (this.fadesSince(closed.openedAt)) return;
      this.views = this.views.filter((view) => view !== closed);
    },
  };

  /** An iPhone counts hidden ones as well: nothing else then opens above the app. */
  get hasOpenViews(): boolean {
    return this.views.length > 0 || this.fadesSince(this.leftAt);
  }

  /** Where the page is that a user sees instead of the app. */
  get visibleView(): string | undefined {
    const view = this.views.findLast(({ isHidden }) => !isHidden);
    return view && new URL(view.url).pathname;
  }

  /** What a user does whom the arrow in its bar has asked. */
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
