import type { ReactNode } from 'react';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';
import type { CloseFunction } from './pages/pageTable';
import type { PopupOptions } from './popups';

interface SheetOptions extends PopupOptions {
  readonly title?: string;
  /** The grey bar at its top; there unless told otherwise. */
  readonly hasDragHandle?: boolean;
}

/**
 * Opens a sheet. Its content gets `close`, which takes the answer that this call returns; without one, the
 * user has dismissed the sheet. It needs a title, a heading of its own or, for screen readers alone, a
 * name: mostly that of what has opened it.
 *
 *     const gif = await openSheet<string>((close) => <GifSearch onPicked={close} />);
 */
export function openSheet<Answer = undefined>(
  render: (close: CloseFunction<Answer>) => ReactNode,
  { title, hasDragHandle = true, ...options }: SheetOptions = {},
): Promise<Answer | undefined> {
  const close: CloseFunction<Answer> = (...[answer]) => sheet.close(answer);
  const info = AppPopupInfo.commonBottomDetailsSheet({
    title,
    isTopBarShowing: hasDragHandle,
    childWidget: render(close),
  });
  const sheet = appNavigator().showBottomSheet(info, options);
  return sheet.closed as Promise<Answer | undefined>;
}
