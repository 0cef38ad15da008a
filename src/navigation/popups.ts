import { Observable } from '#/core/observable';
import { equals } from '#/core/records/equality';
import type { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { NavigationEntry } from './navigationEntry';
import { pageResult } from './pageResult';

export interface PopupOptions {
  readonly dismissible?: boolean;
  /** Whether the sheet may grow to the full height of the screen. */
  readonly fullHeight?: boolean;
  /** The name for screen readers, if the sheet has no title. */
  readonly name?: string;
  /** Whether the popup stays open when the page below closes. */
  readonly outlivesPage?: boolean;
  /** The route of the page that the popup shows, if any. */
  readonly route?: AppRouteInfo;
}

let popupCount = 0;

export class PopupEntry extends NavigationEntry {
  readonly id = ++popupCount;

  constructor(
    private readonly popups: Popups,
    readonly info: AppPopupInfo,
    readonly form: 'dialog' | 'sheet',
    readonly options: PopupOptions,
    /** The number of pages below the popup. A page that opens later covers it. */
    public level: number,
  ) {
    super();
  }

  get route(): AppRouteInfo | undefined {
    return this.options.route;
  }

  /** Closes only this popup. Returns whether it was open. */
  close(result?: unknown): boolean {
    const exists = this.popups.removeFromStack(this);
    this.resolve(pageResult(result));
    return exists;
  }
}

export class Popups {
  readonly open = new Observable<readonly PopupEntry[]>([]);
  /** Open popups, and closed ones until their transition has finished. */
  readonly rendered = new Observable<readonly PopupEntry[]>([]);

  get top(): PopupEntry | undefined {
    return this.open.value.at(-1);
  }

  show(popup: PopupEntry): PopupEntry {
    this.rendered.set([...this.rendered.value, popup]);
    this.open.set([...this.open.value, popup]);
    return popup;
  }

  /** Returns whether the popup was open. */
  removeFromStack(popup: PopupEntry): boolean {
    const exists = this.open.value.includes(popup);
    if (exists) this.open.set(this.open.value.filter((other) => other !== popup));
    return exists;
  }

  /** Called after the closing transition, even if the user has swiped the popup away. */
  handleClosed(popup: PopupEntry): void {
    popup.close();
    this.rendered.set(this.rendered.value.filter((other) => other !== popup));
  }

  closeAbove(level: number): void {
    for (const popup of this.open.value.filter((other) => other.level > level)) popup.close();
  }

  /** Closes the popups of closed pages. Those that outlive their page move to the new page on top. */
  closeWithPages(firstClosed: number, pageCount: number): void {
    const popupsAbove = this.open.value.filter(({ level }) => level > firstClosed);
    for (const popup of popupsAbove) {
      if (popup.options.outlivesPage) popup.level = Math.min(popup.level, pageCount);
      else popup.close();
    }
    // Notify the subscribers, because the levels of the popups have changed.
    if (popupsAbove.length > 0) this.open.set([...this.open.value]);
  }

  findDialog(info: AppPopupInfo): PopupEntry | undefined {
    return this.open.value.find((popup) => popup.form === 'dialog' && equals(popup.info, info));
  }
}
