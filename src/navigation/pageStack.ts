import { Observable } from '#/core/observable';
import type { AppRouteInfo } from '#/models/navigation';
import { NavigationEntry } from './navigationEntry';

export class OpenPage extends NavigationEntry {
  readonly isRendered = new Observable(false);
  /** The result of a page that was closed while another page covered it. */
  pendingResult: { readonly result: unknown } | undefined;

  constructor(readonly route: AppRouteInfo) {
    super();
  }
}

/**
 * A stack of pages, of which the last one is visible. The last remaining page can't be closed, only replaced.
 */
export class PageStack {
  readonly pages = new Observable<readonly OpenPage[]>([]);
  /** Resolves when the screen shows the current pages. */
  transitions: Promise<unknown> = Promise.resolve();

  constructor(...initialPages: AppRouteInfo[]) {
    this.pages.set(initialPages.map((route) => new OpenPage(route)));
  }

  get top(): OpenPage | undefined {
    return this.pages.value.at(-1);
  }

  get canPop(): boolean {
    return this.pages.value.length > 1;
  }

  push(route: AppRouteInfo): OpenPage {
    const page = new OpenPage(route);
    this.pages.set([...this.pages.value, page]);
    return page;
  }

  pop(result?: unknown): boolean {
    if (!this.canPop) return false;
    this.truncate(this.pages.value.length - 1, result);
    return true;
  }

  replaceTop(route: AppRouteInfo): OpenPage {
    return this.#setPages([...this.pages.value.slice(0, -1), new OpenPage(route)]);
  }

  replaceAll(routes: readonly AppRouteInfo[]): void {
    if (routes.length > 0) this.#setPages(routes.map((route) => new OpenPage(route)));
  }

  /** Closes all pages above the first `count`, for example after a swipe back. */
  truncate(count: number, result?: unknown): void {
    const length = Math.max(1, count);
    if (length < this.pages.value.length) this.#setPages(this.pages.value.slice(0, length), result);
  }

  #setPages(targetPages: readonly OpenPage[], result?: unknown): OpenPage {
    const top = targetPages.findLastIndex(
      ({ pendingResult }, index) => !pendingResult || index === 0,
    );
    const pages = targetPages.slice(0, top + 1);
    const removedPages = this.pages.value.filter((page) => !pages.includes(page));
    this.pages.set(pages);
    for (const page of removedPages) {
      const { result: finalResult } = page.pendingResult ?? {
        result: page === removedPages.at(-1) ? result : undefined,
      };
      page.resolve(finalResult);
    }
    return pages.at(-1) as OpenPage;
  }
}
