import { Observable } from '#/core/observable';
import { equals } from '#/core/records/equality';
import type { AppPopupInfo } from '#/models/navigation';

export interface PopupOptions {
  readonly dismissible?: boolean;
  /** A sheet that may grow to the full height of the screen. */
  readonly fullHeight?: boolean;
}

let opened = 0;

export class OpenPopup {
  readonly id = ++opened;
  readonly closed: Promise<unknown>;
  #answer: (result: unknown) => void = () => {};

  constructor(
    readonly info: AppPopupInfo,
    readonly form: 'dialog' | 'sheet',
    readonly options: PopupOptions,
    /** How many pages lay below when it opened: a page pushed later covers it. */
    readonly level: number,
  ) {
    this.closed = new Promise((resolve) => {
      this.#answer = resolve;
    });
  }

  answer(result?: unknown): void {
    this.#answer(result);
  }
}

/** The dialogs and sheets on the screen, oldest first. */
export class Popups {
  readonly open = new Observable<readonly OpenPopup[]>([]);
  /** The open ones, and closed ones until they have moved out of sight. */
  readonly drawn = new Observable<readonly OpenPopup[]>([]);

  get top(): OpenPopup | undefined {
    return this.open.value.at(-1);
  }

  show(popup: OpenPopup): OpenPopup {
    this.drawn.set([...this.drawn.value, popup]);
    this.open.set([...this.open.value, popup]);
    return popup;
  }

  close(popup: OpenPopup, result?: unknown): void {
    this.open.set(this.open.value.filter((other) => other !== popup));
    popup.answer(result);
  }

  /** The view has finished with a popup, whoever closed it. */
  gone(popup: OpenPopup): void {
    this.close(popup);
    this.drawn.set(this.drawn.value.filter((other) => other !== popup));
  }

  closeAbove(level: number): void {
    for (const popup of this.open.value.filter((other) => other.level > level)) this.close(popup);
  }

  /** Popups compare without their actions; the same dialog must also do the same when confirmed. */
  findDialog(info: AppPopupInfo): OpenPopup | undefined {
    return this.open.value.find(
      (popup) =>
        popup.form === 'dialog' &&
        equals(popup.info, info) &&
        actionOf(popup.info) === actionOf(info),
    );
  }
}

function actionOf(info: AppPopupInfo): unknown {
  if ('onPositivePressed' in info) return info.onPositivePressed;
  if ('onPressed' in info) return info.onPressed;
  return 'onRetryPressed' in info ? info.onRetryPressed : undefined;
}
