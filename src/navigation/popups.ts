import { Observable } from '#/core/observable';
import { equals } from '#/core/records/equality';
import type { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { NavigationEntry } from './navigationEntry';
import { pageResult } from './pageResult';

export interface PopupOptions {
  readonly dismissible?: boolean;
  /** A sheet that may grow to the full height of the screen. */
  readonly fullHeight?: boolean;
  /** What screen readers call a sheet that has no title of its own. */
  readonly name?: string;
  /** Whether it stays open when the page below closes. */
  readonly outlivesPage?: boolean;
  /** Of the page that the popup shows, if it shows one. */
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
    /** How many pages lay below when it opened: a page pushed later covers it. */
    public level: number,
  ) {
    super();
  }

  get route(): AppRouteInfo | undefined {
    return this.options.route;
  }

  /** Closes this one and nothing else. Says whether it was still open. */
  close(result?: unknown): boolean {
    const exists = this.popups.removeFromStack(this);
    this.resolve(pageResult(result));
    return exists;
  }
}

/** The dialogs and sheets on the screen, oldest first. */
export class Popups {
  readonly open = new Observable<readonly PopupEntry[]>([]);
  /** The open ones, and closed ones until they have moved out of sight. */
  readonly rendered = new Observable<readonly PopupEntry[]>([]);

  get top(): PopupEntry | undefined {
    return this.open.value.at(-1);
  }

  show(popup: PopupEntry): PopupEntry {
    this.rendered.set([...this.rendered.value, popup]);
    this.open.set([...this.open.value, popup]);
    return popup;
  }

  /** Takes a popup off the screen; says whether it was there. */
  removeFromStack(popup: PopupEntry): boolean {
    const exists = this.open.value.includes(popup);
    if (exists) this.open.set(this.open.value.filter((other) => other !== popup));
    return exists;
  }

  /** The popup has left the screen, closed by the app or by the user's own gesture. */
  handleClosed(popup: PopupEntry): void {
    popup.close();
    this.rendered.set(this.rendered.value.filter((other) => other !== popup));
  }

  closeAbove(level: number): void {
    for (const popup of this.open.value.filter((other) => other.level > level)) popup.close();
  }

  /** Closes the popups of closed pages. Those that outlive their page move to the new page on top. */
  closeWithPages(firstClosed: number, pageCount: number): void {
    const above = this.open.value.filter(({ level }) => level > firstClosed);
    for (const popup of above) {
      if (popup.options.outlivesPage) popup.level = Math.min(popup.level, pageCount);
      else popup.close();
    }
    // Subscribers also need the new levels.
    if (above.length > 0) this.open.set([...this.open.value]);
  }

  findDialog(info: AppPopupInfo): PopupEntry | undefined {
    return this.open.value.find((popup) => popup.form === 'dialog' && equals(popup.info, info));
  }
}
