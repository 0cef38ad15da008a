import { Observable } from '#/core/observable';
import type { AppRouteInfo } from '#/models/navigation';
import { NavigationEntry } from './navigationEntry';

export class OpenPage extends NavigationEntry {
  readonly isRendered = new Observable(false);
  /** Its answer, where it has closed while another page lay on it: it goes together with that. */
  pendingResult: { readonly result: unknown } | undefined;

  constructor(readonly route: AppRouteInfo) {
    super();
  }
}

/** Pages one above the other; the last one shows. A stack that has a page never loses its last. */
export class PageStack {
  readonly pages = new Observable<readonly OpenPage[]>([]);
  /** When the screen shows the pages as they are by now. */
  transitions: Promise<unknown> = Promise.resolve();

  constructor(...first: AppRouteInfo[]) {
    this.pages.set(first.map((route) => new OpenPage(route)));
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
    return this.#change([...this.pages.value.slice(0, -1), new OpenPage(route)]);
  }

  replaceAll(routes: readonly AppRouteInfo[]): void {
    if (routes.length > 0) this.#change(routes.map((route) => new OpenPage(route)));
  }

  /** Closes every page above the first `count`; the toolkit calls it after a swipe back. */
  truncate(count: number, result?: unknown): void {
    const length = Math.max(1, count);
    if (length < this.pages.value.length) this.#change(this.pages.value.slice(0, length), result);
  }

  #change(targetPages: readonly OpenPage[], result?: unknown): OpenPage {
    const top = targetPages.findLastIndex(
      ({ pendingResult }, index) => !pendingResult || index === 0,
    );
    const pages = targetPages.slice(0, top + 1);
    const removedPages = this.pages.value.filter((page) => !pages.includes(page));
    this.pages.set(pages);
    for (const page of removedPages) {
      const { result: answer } = page.pendingResult ?? {
        result: page === removedPages.at(-1) ? result : undefined,
      };
      page.resolve(answer);
    }
    return pages.at(-1) as OpenPage;
  }
}
