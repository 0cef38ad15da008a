import { Observable } from '#/core/observable';
import type { AppRouteInfo } from '#/models/navigation';
import { Opened } from './opened';

export class OpenPage extends Opened {
  readonly isDrawn = new Observable(false);
  /** Its answer, where it has closed while another page lay on it: it goes together with that. */
  lastWord: { readonly answer: unknown } | undefined;

  constructor(readonly route: AppRouteInfo) {
    super();
  }
}

/** Pages one above the other; the last one shows. A stack that has a page never loses its last. */
export class PageStack {
  readonly pages = new Observable<readonly OpenPage[]>([]);
  /** When the screen shows the pages as they are by now. */
  settled: Promise<unknown> = Promise.resolve();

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
    this.keep(this.pages.value.length - 1, result);
    return true;
  }

  replaceTop(route: AppRouteInfo): OpenPage {
    return this.#change([...this.pages.value.slice(0, -1), new OpenPage(route)]);
  }

  replaceAll(routes: readonly AppRouteInfo[]): void {
    if (routes.length > 0) this.#change(routes.map((route) => new OpenPage(route)));
  }

  /** Closes every page above the first `count`; the toolkit calls it after a swipe back. */
  keep(count: number, result?: unknown): void {
    const length = Math.max(1, count);
    if (length < this.pages.value.length) this.#change(this.pages.value.slice(0, length), result);
  }

  #change(wanted: readonly OpenPage[], result?: unknown): OpenPage {
    const top = wanted.findLastIndex(({ lastWord }, place) => !lastWord || place === 0);
    const pages = wanted.slice(0, top + 1);
    const gone = this.pages.value.filter((page) => !pages.includes(page));
    this.pages.set(pages);
    for (const page of gone) {
      const { answer } = page.lastWord ?? { answer: page === gone.at(-1) ? result : undefined };
      page.answer(answer);
    }
    return pages.at(-1) as OpenPage;
  }
}
