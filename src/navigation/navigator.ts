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
 * Opens and closes everything a person sees, by value: pages on the root stack or inside the active
 * tab, dialogs, sheets and short notices. It knows nothing of views; `NavigatorView` draws its state.
 */
export class AppNavigator extends TypeNamed {
  readonly root: PageStack;
  readonly popups = new Popups();
  readonly toast = new ToastQueue();
  /** The stack of the tab that shows, while the main page is open. */
  readonly #tab = new Observable<PageStack | undefined>(undefined);
  /** Leads back to the first tab; undefined while that shows. */
  #leaveTab: (() => void) | undefined;
  readonly #latestTitle = new Observable<object | undefined>(undefined);

  constructor(first: AppRouteInfo) {
    super();
    this.root = new PageStack(first);
  }

  /**
   * The main page says which of its tabs is active, and how to get back from it to the first one. Returns a
   * function that takes this back.
   */
  showTab(stack: PageStack | undefined, leave?: () => void): () => void {
    this.#leaveTab = leave;
    this.#tab.set(stack);
    return () => {
      // Another main page may have taken the place of the one that closes.
      if (this.#tab.value === stack) this.#forgetTab();
    };
  }

  #forgetTab(): void {
    this.#leaveTab = undefined;
    this.#tab.set(undefined);
  }

  /** Whether a page is the first of its tab, which only the main page can open. */
  isTabRoot(page: OpenPage | PopupEntry): boolean {
    return this.#tab.value?.pages.value[0] === page;
  }

  setTitle(page: OpenPage | PopupEntry, title: string): void {
    page.title = title;
    this.#latestTitle.set({ title });
  }

  /** All that lies one above the other, from the first page to the top. */
  get openEntries(): readonly (OpenPage | PopupEntry)[] {
    return this.root.pages.value.flatMap((page, below) => {
      const tab = below === 0 ? this.#tab.value?.pages.value : undefined;
      const popups = this.popups.open.value.filter(({ level }) => level === below + 1);
      const isAboveFirst = tab && this.#leaveTab;
      return [...(isAboveFirst ? [page] : []), ...(tab ?? [page]), ...popups];
    });
  }

  /** What `pop` closes next. */
  get topEntry(): OpenPage | PopupEntry {
    return this.#popupOnTop ?? (this.#current.top as OpenPage);
  }

  /** How many times `back` finds something to go back from. */
  get backCount(): number {
    return this.openEntries.length - 1;
  }

  /** Every open page from the lowest to the one on top: those of the tab lie on the main page. */
  get pages(): readonly OpenPage[] {
    const [main, ...above] = this.root.pages.value;
    return [main as OpenPage, ...(this.#tab.value?.pages.value ?? []), ...above];
  }

  /** What covers a page or a popup, if anything does. */
  coverKind(entry: OpenPage | PopupEntry): CoverKind | undefined {
    const popup = this.#popupOnTop;
    if (popup === entry) return undefined;
    const top = this.pages.at(-1);
    const isShown =
      entry instanceof PopupEntry
        ? entry.level >= this.root.pages.value.length
        : entry === top || (entry === this.root.top && !this.root.canPop);
    if (!isShown) return 'page';
    return popup && 'popup';
  }

  /** Ends when all pages and popups have stopped moving. */
  async waitForTransitions(): Promise<void> {
    // The views learn of the change in this moment, too: they have to begin to move first.
    await null;
    await this.root.transitions;
    await this.popups.rendered.waitUntil((drawn) => drawn.length === this.popups.open.value.length);
  }

  /** Calls the listener now, and whenever something has opened, closed or got another title. */
  onChange(listener: () => void): () => void {
    let stopTab = () => {};
    const followTab = () => {
      stopTab();
      stopTab = this.#tab.value?.pages.subscribe(listener) ?? (() => {});
      listener();
    };
    followTab();
    const cleanups = [
      this.root.pages.subscribe(listener),
      this.popups.open.subscribe(listener),
      this.#latestTitle.subscribe(listener),
      this.#tab.subscribe(followTab),
      () => stopTab(),
    ];
    return () => {
      for (const stop of cleanups) stop();
    };
  }

  /** Opens a page above everything, or a sheet; gives what it answers when it closes. */
  push<Route extends AppRouteInfo>(route: Route): Promise<RouteResult<Route>> {
    this.logInfo(`push ${route}`);
    const sheet = pageEntry(route)?.sheet;
    const newEntry = sheet ? this.#openSheet(route, sheet === 'full') : this.root.push(route);
    return newEntry.closed as Promise<RouteResult<Route>>;
  }

  /** Closes what is on top: a popup, a page above the main page, a page of the tab. */
  pop(): boolean {
    this.logInfo('pop with result = null, useRootNav = false');
    const popup = this.#popupOnTop;
    if (popup) return popup.close();
    return this.#closing(() => this.root.pop() || (this.#tab.value?.pop() ?? false));
  }

  /**
   * Closes a sheet, or a page with the popups on it. If another page lies on that, it stays until that one
   * closes. Pages get this as `close`, for their own kind of answer. Says whether it has closed now.
   */
  close(entry: OpenPage | PopupEntry, input?: unknown): boolean {
    if (entry instanceof PopupEntry) return entry.close(input);
    const result = pageResult(input);
    this.logInfo(`pop with result = ${result ?? null}, useRootNav = false`);
    const stack = this.#current;
    if (stack.top === entry) return this.#closing(() => stack.pop(result));
    entry.pendingResult ??= { result };
    return false;
  }

  /**
   * What the back button of the browser or the phone does: as `pop`, but what is on top may ask first, and
   * from another tab it leads to the first. Says whether there was anything to go back from.
   */
  back(): boolean {
    const { topEntry } = this;
    if (!topEntry.hasLeaveGuard) return this.pop() || this.#toFirstTab();
    void topEntry.confirmLeaving(true).then((isSure) => isSure && this.close(topEntry));
    return true;
  }

  #toFirstTab(): boolean {
    const leave = this.#leaveTab;
    this.#leaveTab = undefined;
    leave?.();
    return leave !== undefined;
  }

  /** Goes back to the first page, unless something on the way asks; says whether it has got there. */
  backToFirst(): boolean {
    while (this.root.canPop || this.#popupOnTop) {
      const { backCount } = this;
      this.back();
      if (this.backCount >= backCount) return false;
    }
    return true;
  }

  /** Whether the user would lose something on top, which therefore asks before they leave it. */
  get hasLeaveGuard(): boolean {
    return this.topEntry.hasLeaveGuard;
  }

  /** Puts a page in the place of the one on top, or above it if that is the main page or held. */
  popAndPush<Route extends AppRouteInfo>(route: Route): Promise<RouteResult<Route>> {
    if (this.hasLeaveGuard) return this.push(route);
    this.logInfo(`popAndPush ${route} with result = null, useRootNav = false`);
    const stack = this.#current;
    const page = this.#closing(() =>
      stack.canPop ? stack.replaceTop(route) : this.root.push(route),
    );
    return page.closed as Promise<RouteResult<Route>>;
  }

  replace(route: AppRouteInfo): void {
    this.logInfo(`replace by ${route}`);
    this.#closing(() => this.root.replaceTop(route));
  }

  replaceAll(routes: readonly AppRouteInfo[]): void {
    this.logInfo(`replaceAll by [${routes.join(', ')}]`);
    this.#closing(() => this.root.replaceAll(routes));
  }

  popUntilRootOfCurrentBottomTab(): void {
    this.logInfo('popUntilRootOfCurrentBottomTab');
    this.#tab.value?.truncate(1);
  }

  /** Closes pages down to the nearest one of this kind; says whether there was one. */
  popUntil(variant: AppRouteInfo['variant']): boolean {
    this.logInfo(`popUntilRouteName ${variant}`);
    const index = this.root.pages.value.findLastIndex(({ route }) => route.variant === variant);
    if (index >= 0) this.#closing(() => this.root.truncate(index + 1));
    return index >= 0;
  }

  /** Shows a dialog, unless an equal one is open already; ends when it has closed. */
  async showDialog(info: AppPopupInfo, options: PopupOptions = {}): Promise<void> {
    const openDialog = this.popups.findDialog(info);
    if (openDialog) this.logInfo(`Dialog ${info} already shown`);
    await (openDialog ?? this.#open(info, 'dialog', options)).closed;
    if (!openDialog) this.logInfo(`Dialog ${info} dismissed`);
  }

  /** `openSheet` and its likes are made of this. */
  showBottomSheet(info: AppPopupInfo, options: PopupOptions = {}): PopupEntry {
    this.logInfo(`showModalBottomSheet ${info}, useRootNav = false`);
    return this.#open(info, 'sheet', options);
  }

  showErrorSnackBar(message: string): void {
    this.logInfo(`Show Error SnackBar ${message}`);
    this.#show('error', message);
  }

  showSuccessSnackBar(message: string, options?: Pick<Toast, 'hasCross'>): void {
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

  /** Some answers of the service come without a word: an empty bar would say nothing either. */
  #show(kind: Toast['kind'], message: string, more?: Partial<Toast>): () => void {
    return message.trim() === '' ? () => {} : this.toast.add({ kind, message, ...more });
  }

  /** A popup that a page was opened above waits below it. */
  get #popupOnTop(): PopupEntry | undefined {
    const { top } = this.popups;
    return top && top.level >= this.root.pages.value.length ? top : undefined;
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

  /** Popups go with the page they lie on. */
  #closing<T>(change: () => T): T {
    const previousPages = this.root.pages.value;
    const result = change();
    const firstGone = previousPages.findIndex((page) => !this.root.pages.value.includes(page));
    if (firstGone > 0) this.popups.closeWithPages(firstGone, this.root.pages.value.length);
    if (firstGone !== 0) return result;
    this.popups.closeAbove(0);
    this.#forgetTab();
    return result;
  }
}
