import { TypeNamed } from '#/core/logging/typeNamed';
import { Observable } from '#/core/observable';
import type { CoverKind } from '#/core/state/pageRefetcher';
import { AppPopupInfo, type AppRouteInfo } from '#/models/navigation';
import type { RouteResult } from '#/models/routeResult';
import { pageResult } from './pageResult';
import { type OpenPage, PageStack } from './pageStack';
import { pageEntry } from './pages/pageTable';
import { PopupEntry, type PopupOptions, Popups } from './popups';
import { type Toast, ToastQueue } from './toastQueue';

/**
 * Opens and closes pages, tabs, dialogs, sheets and toasts. It contains only their state, which
 * `NavigatorView` renders.
 */
export class AppNavigator extends TypeNamed {
  readonly root: PageStack;
  readonly popups = new Popups();
  readonly toast = new ToastQueue();
  /** The page stack of the active tab, while the main page is open. */
  readonly #tab = new Observable<PageStack | undefined>(undefined);
  /** Switches to the first tab. `undefined` while that is active. */
  #openFirstTab: (() => void) | undefined;
  readonly #latestTitle = new Observable<object | undefined>(undefined);

  constructor(first: AppRouteInfo) {
    super();
    this.root = new PageStack(first);
  }

  /**
   * Sets the active tab. `openFirstTab` switches from it to the first tab. Returns a function that unregisters the
   * tab.
   */
  showTab(stack: PageStack | undefined, openFirstTab?: () => void): () => void {
    this.#openFirstTab = openFirstTab;
    this.#tab.set(stack);
    return () => {
      // Another main page may have replaced the one that closes.
      if (this.#tab.value === stack) this.#clearTab();
    };
  }

  #clearTab(): void {
    this.#openFirstTab = undefined;
    this.#tab.set(undefined);
  }

  /** Whether this is the first page of a tab, which only the main page can open. */
  isTabRoot(page: OpenPage | PopupEntry): boolean {
    return this.#tab.value?.pages.value[0] === page;
  }

  setTitle(page: OpenPage | PopupEntry, title: string): void {
    page.title = title;
    this.#latestTitle.set({ title });
  }

  /**
   * All open pages and popups, from the bottom to the top. The main page is included only if the back button
   * leads from another tab to the first one.
   */
  get openEntries(): readonly (OpenPage | PopupEntry)[] {
    return this.root.pages.value.flatMap((page, below) => {
      const tab = below === 0 ? this.#tab.value?.pages.value : undefined;
      const popups = this.popups.open.value.filter(({ level }) => level === below + 1);
      const isInOtherTab = tab && this.#openFirstTab;
      return [...(isInOtherTab ? [page] : []), ...(tab ?? [page]), ...popups];
    });
  }

  /** The page or popup that `pop` closes next. */
  get topEntry(): OpenPage | PopupEntry {
    return this.#popupOnTop ?? (this.#current.top as OpenPage);
  }

  /** How many times the user can go back. */
  get backCount(): number {
    return this.openEntries.length - 1;
  }

  /** All open pages, from the bottom to the top. Those of the tab are above the main page. */
  get pages(): readonly OpenPage[] {
    const [main, ...above] = this.root.pages.value;
    return [main as OpenPage, ...(this.#tab.value?.pages.value ?? []), ...above];
  }

  /** Returns what covers a page or popup, or `undefined` if nothing does. */
  coverKind(entry: OpenPage | PopupEntry): CoverKind | undefined {
    const popup = this.#popupOnTop;
    if (popup === entry) return undefined;
    const topPage = this.pages.at(-1);
    const isVisible =
      entry instanceof PopupEntry
        ? entry.level >= this.root.pages.value.length
        : entry === topPage || (entry === this.root.top && !this.root.canPop);
    if (!isVisible) return 'page';
    return popup && 'popup';
  }

  async waitForTransitions(): Promise<void> {
    // Wait for a microtask, so that the views can start their transitions.
    await null;
    await this.root.transitions;
    await this.popups.rendered.waitUntil((drawn) => drawn.length === this.popups.open.value.length);
  }

  /**
   * Calls the listener now, and whenever a page or popup opens, closes or changes its title. Returns a
   * function that unsubscribes.
   */
  onChange(listener: () => void): () => void {
    let unsubscribeTab = () => {};
    const subscribeToTab = () => {
      unsubscribeTab();
      unsubscribeTab = this.#tab.value?.pages.subscribe(listener) ?? (() => {});
      listener();
    };
    subscribeToTab();
    const cleanups = [
      this.root.pages.subscribe(listener),
      this.popups.open.subscribe(listener),
      this.#latestTitle.subscribe(listener),
      this.#tab.subscribe(subscribeToTab),
      () => unsubscribeTab(),
    ];
    return () => {
      for (const stop of cleanups) stop();
    };
  }

  /** Opens a page or a sheet, and returns its result when it closes. */
  push<Route extends AppRouteInfo>(route: Route): Promise<RouteResult<Route>> {
    this.logInfo(`push ${route}`);
    const sheet = pageEntry(route)?.sheet;
    const newEntry = sheet ? this.#openSheet(route, sheet === 'full') : this.root.push(route);
    return newEntry.closed as Promise<RouteResult<Route>>;
  }

  /** Closes the top popup or page. Returns `false` if only the first page is left. */
  pop(): boolean {
    this.logInfo('pop with result = null, useRootNav = false');
    const popup = this.#popupOnTop;
    if (popup) return popup.close();
    return this.#changePages(() => this.root.pop() || (this.#tab.value?.pop() ?? false));
  }

  /**
   * Closes a sheet, or a page with its popups. If another page covers it, both close together later. Returns
   * whether it has closed now.
   */
  close(entry: OpenPage | PopupEntry, input?: unknown): boolean {
    if (entry instanceof PopupEntry) return entry.close(input);
    const result = pageResult(input);
    this.logInfo(`pop with result = ${result ?? null}, useRootNav = false`);
    const stack = this.#current;
    if (stack.top === entry) return this.#changePages(() => stack.pop(result));
    entry.pendingResult ??= { result };
    return false;
  }

  /**
   * Handles the back button of the browser or the phone. Unlike `pop`, it respects leave guards, and leads
   * from other tabs to the first one. Returns whether there was anything to go back from.
   */
  back(): boolean {
    const { topEntry } = this;
    if (!topEntry.hasLeaveGuard) return this.pop() || this.#goToFirstTab();
    void topEntry.confirmLeaving(true).then((isConfirmed) => isConfirmed && this.close(topEntry));
    return true;
  }

  #goToFirstTab(): boolean {
    const openFirstTab = this.#openFirstTab;
    this.#openFirstTab = undefined;
    openFirstTab?.();
    return openFirstTab !== undefined;
  }

  /** Goes back to the first page. Returns `false` if a leave guard has stopped it. */
  backToFirst(): boolean {
    while (this.root.canPop || this.#popupOnTop) {
      const { backCount } = this;
      this.back();
      if (this.backCount >= backCount) return false;
    }
    return true;
  }

  /** Whether the user has to confirm before leaving the top page or popup. */
  get hasLeaveGuard(): boolean {
    return this.topEntry.hasLeaveGuard;
  }

  /** Replaces the top page. If that is the main page or has a leave guard, the new page opens above it. */
  popAndPush<Route extends AppRouteInfo>(route: Route): Promise<RouteResult<Route>> {
    if (this.hasLeaveGuard) return this.push(route);
    this.logInfo(`popAndPush ${route} with result = null, useRootNav = false`);
    const stack = this.#current;
    const page = this.#changePages(() =>
      stack.canPop ? stack.replaceTop(route) : this.root.push(route),
    );
    return page.closed as Promise<RouteResult<Route>>;
  }

  replace(route: AppRouteInfo): void {
    this.logInfo(`replace by ${route}`);
    this.#changePages(() => this.root.replaceTop(route));
  }

  replaceAll(routes: readonly AppRouteInfo[]): void {
    this.logInfo(`replaceAll by [${routes.join(', ')}]`);
    this.#changePages(() => this.root.replaceAll(routes));
  }

  popUntilRootOfCurrentBottomTab(): void {
    this.logInfo('popUntilRootOfCurrentBottomTab');
    this.#tab.value?.truncate(1);
  }

  /** Closes all pages above the latest one of this type. Returns whether there is one. */
  popUntil(variant: AppRouteInfo['variant']): boolean {
    this.logInfo(`popUntilRouteName ${variant}`);
    const index = this.root.pages.value.findLastIndex(({ route }) => route.variant === variant);
    if (index >= 0) this.#changePages(() => this.root.truncate(index + 1));
    return index >= 0;
  }

  /** Shows a dialog, unless an equal one is open, and waits until it has closed. */
  async showDialog(info: AppPopupInfo, options: PopupOptions = {}): Promise<void> {
    const openDialog = this.popups.findDialog(info);
    if (openDialog) this.logInfo(`Dialog ${info} already shown`);
    await (openDialog ?? this.#open(info, 'dialog', options)).closed;
    if (!openDialog) this.logInfo(`Dialog ${info} dismissed`);
  }

  /** Opens a sheet. Prefer `openSheet`, `confirm` or `chooseOption`, which use this method. */
  showBottomSheet(info: AppPopupInfo, options: PopupOptions = {}): PopupEntry {
    this.logInfo(`showModalBottomSheet ${info}, useRootNav = false`);
    return this.#open(info, 'sheet', options);
  }

  showErrorSnackBar(message: string): void {
    this.logInfo(`Show Error SnackBar ${message}`);
    this.#show('error', message);
  }

  showSuccessSnackBar(message: string, options?: Pick<Toast, 'hasCloseButton'>): void {
    this.logInfo(`Show Success SnackBar ${message}`);
    this.#show('success', message, options);
  }

  showNeutralSnackBar(message: string): void {
    this.logInfo(`Show Neutral SnackBar ${message}`);
    this.#show('neutral', message);
  }

  /** Returns a function that removes the toast. */
  showToast(message: string, options?: Pick<Toast, 'canWait' | 'onVisible'>): () => void {
    return this.#show('toast', message, options);
  }

  /** Ignores empty messages, which some responses of the backend contain. */
  #show(kind: Toast['kind'], message: string, more?: Partial<Toast>): () => void {
    return message.trim() === '' ? () => {} : this.toast.add({ kind, message, ...more });
  }

  /** The top popup, unless a page covers it. */
  get #popupOnTop(): PopupEntry | undefined {
    const { top: topPopup } = this.popups;
    return topPopup && topPopup.level >= this.root.pages.value.length ? topPopup : undefined;
  }

  get #current(): PageStack {
    return this.root.canPop ? this.root : (this.#tab.value ?? this.root);
  }

  #openSheet(route: AppRouteInfo, fullHeight: boolean): PopupEntry {
    const info = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true });
    return this.#open(info, 'sheet', { fullHeight, route });
  }

  #open(info: AppPopupInfo, form: PopupEntry['form'], options: PopupOptions): PopupEntry {
    const { length } = this.root.pages.value;
    return this.popups.show(new PopupEntry(this.popups, info, form, options, length));
  }

  /** Changes the page stacks, and closes the popups of removed pages. */
  #changePages<T>(change: () => T): T {
    const previousPages = this.root.pages.value;
    const result = change();
    const firstClosed = previousPages.findIndex((page) => !this.root.pages.value.includes(page));
    if (firstClosed > 0) this.popups.closeWithPages(firstClosed, this.root.pages.value.length);
    if (firstClosed !== 0) return result;
    this.popups.closeAbove(0);
    this.#clearTab();
    return result;
  }
}
