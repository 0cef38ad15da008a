import { TypeNamed } from '#/core/logging/typeNamed';
import { Observable } from '#/core/observable';
import type { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { type OpenPage, PageStack } from './pageStack';
import { OpenPopup, type PopupOptions, Popups } from './popups';

export interface Notice {
  readonly id: number;
  readonly kind: 'error' | 'success' | 'neutral' | 'toast';
  readonly message: string;
  readonly milliseconds: number;
}

/**
 * Opens and closes everything a person sees, by value: pages on the root stack or inside the active
 * tab, dialogs, sheets and short notices. It knows nothing of views; `NavigatorView` draws its state.
 */
export class AppNavigator extends TypeNamed {
  readonly root: PageStack;
  readonly popups = new Popups();
  readonly notice = new Observable<Notice | undefined>(undefined);
  /** The stack of the tab that shows, while the main page is open. */
  readonly #tab = new Observable<PageStack | undefined>(undefined);
  readonly #questions = new Map<OpenPage | undefined, () => void>();

  constructor(first: AppRouteInfo) {
    super();
    this.root = new PageStack(first);
  }

  /** The main page says which of its tabs is active, and takes it back when it closes. */
  showTab(stack: PageStack | undefined): void {
    this.#tab.set(stack);
  }

  /** How many times `pop` finds something to close. */
  get depth(): number {
    const tab = this.#tab.value?.pages.value.length ?? 1;
    return this.root.pages.value.length - 1 + tab - 1 + this.popups.open.value.length;
  }

  /** Calls the listener whenever something has opened or closed. */
  onChange(listener: () => void): () => void {
    let stopTab = () => {};
    const followTab = () => {
      stopTab();
      stopTab = this.#tab.value?.pages.subscribe(listener) ?? (() => {});
      listener();
    };
    followTab();
    const stops = [
      this.root.pages.subscribe(listener),
      this.popups.open.subscribe(listener),
      this.#tab.subscribe(followTab),
      () => stopTab(),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }

  /** Opens a page above everything; gives what it was closed with. */
  push<T = unknown>(route: AppRouteInfo): Promise<T | undefined> {
    this.logInfo(`push ${route}`);
    return this.root.push(route).closed as Promise<T | undefined>;
  }

  /** Closes what is on top: a popup, a page above the main page, a page of the tab. */
  pop(result?: unknown): boolean {
    this.logInfo(`pop with result = ${result ?? null}, useRootNav = false`);
    const popup = this.#popupOnTop;
    if (popup) {
      this.popups.close(popup, result);
      return true;
    }
    return this.#closing(() => this.root.pop(result) || (this.#tab.value?.pop(result) ?? false));
  }

  /** Closes a page with all that lies on it, unless it has closed or another one is on top by now. */
  close(page: OpenPage, result?: unknown): boolean {
    this.logInfo(`close ${page.route} with result = ${result ?? null}`);
    return this.#closing(() => this.root.top === page && this.root.pop(result));
  }

  /**
   * What the back button of the browser or the phone does: as `pop`, but a page may ask first. Says
   * whether there was anything to go back from.
   */
  back(): boolean {
    const ask = this.#questions.get(this.root.top);
    if (!ask || this.#popupOnTop) return this.pop();
    ask();
    return true;
  }

  /** Has the page on top ask before the back button closes it. Gives the way to stop that. */
  beforeBack(ask: () => void): () => void {
    const page = this.root.top;
    this.#questions.set(page, ask);
    return () => this.#questions.delete(page);
  }

  /** Replaces the page on top of the current stack, inside the tab where one shows. */
  popAndPush<T = unknown>(route: AppRouteInfo): Promise<T | undefined> {
    this.logInfo(`popAndPush ${route} with result = null, useRootNav = false`);
    const stack = this.#current;
    const page = this.#closing(() => (stack.canPop ? stack.replaceTop(route) : stack.push(route)));
    return page.closed as Promise<T | undefined>;
  }

  replace(route: AppRouteInfo): void {
    this.logInfo(`replace by ${route}`);
    this.#closing(() => this.root.replaceTop(route));
  }

  replaceAll(routes: readonly AppRouteInfo[]): void {
    this.logInfo(`replaceAll by [${routes.join(', ')}]`);
    this.#closing(() => this.root.replaceAll(routes));
  }

  popUntilRoot(): void {
    this.logInfo('popUntilRoot, useRootNav = false');
    this.#closing(() => this.#current.keep(1));
  }

  popUntilRootOfCurrentBottomTab(): void {
    this.logInfo('popUntilRootOfCurrentBottomTab');
    this.#tab.value?.keep(1);
  }

  /** Closes pages down to the nearest one of this kind; says whether there was one. */
  popUntil(variant: AppRouteInfo['variant']): boolean {
    this.logInfo(`popUntilRouteName ${variant}`);
    const index = this.root.pages.value.findLastIndex(({ route }) => route.variant === variant);
    if (index >= 0) this.#closing(() => this.root.keep(index + 1));
    return index >= 0;
  }

  /** Shows a dialog. An equal one that is open already answers both callers. */
  async showDialog<T = unknown>(
    info: AppPopupInfo,
    options: PopupOptions = {},
  ): Promise<T | undefined> {
    const shown = this.popups.findDialog(info);
    if (shown) {
      this.logInfo(`Dialog ${info} already shown`);
      return shown.closed as Promise<T | undefined>;
    }
    const result = await this.#open(info, 'dialog', options);
    this.logInfo(`Dialog ${info} dismissed`);
    return result as T | undefined;
  }

  showBottomSheet<T = unknown>(
    info: AppPopupInfo,
    options: PopupOptions = {},
  ): Promise<T | undefined> {
    this.logInfo(`showModalBottomSheet ${info}, useRootNav = false`);
    return this.#open(info, 'sheet', options) as Promise<T | undefined>;
  }

  showErrorSnackBar(message: string, milliseconds = 1000): void {
    this.logInfo(`Show Error SnackBar ${message}`);
    this.#show('error', message, milliseconds);
  }

  showSuccessSnackBar(message: string, milliseconds = 1000): void {
    this.logInfo(`Show Success SnackBar ${message}`);
    this.#show('success', message, milliseconds);
  }

  showNeutralSnackBar(message: string): void {
    this.logInfo(`Show Neutral SnackBar ${message}`);
    this.#show('neutral', message);
  }

  showToast(message: string): void {
    this.#show('toast', message);
  }

  #show(kind: Notice['kind'], message: string, milliseconds = 1000): void {
    this.notice.set({ id: (this.notice.value?.id ?? 0) + 1, kind, message, milliseconds });
  }

  /** A popup that a page was opened above waits below it. */
  get #popupOnTop(): OpenPopup | undefined {
    const { top } = this.popups;
    return top && top.level >= this.root.pages.value.length ? top : undefined;
  }

  get #current(): PageStack {
    return this.root.canPop ? this.root : (this.#tab.value ?? this.root);
  }

  #open(info: AppPopupInfo, form: OpenPopup['form'], options: PopupOptions): Promise<unknown> {
    return this.popups.show(new OpenPopup(info, form, options, this.root.pages.value.length))
      .closed;
  }

  /** Popups go with the page they lie on. */
  #closing<T>(change: () => T): T {
    const before = this.root.pages.value;
    const result = change();
    const firstGone = before.findIndex((page) => !this.root.pages.value.includes(page));
    if (firstGone >= 0) this.popups.closeAbove(firstGone);
    return result;
  }
}
