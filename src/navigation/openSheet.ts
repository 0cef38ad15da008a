import type { ReactNode } from 'react';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';
import type { CloseFunction } from './pages/pageTable';
import type { PopupOptions } from './popups';

interface SheetOptions extends PopupOptions {
  readonly title?: string;
  /** Whether the sheet has a grey bar at the top. Default: `true`. */
  readonly hasDragHandle?: boolean;
}

/**
 * Opens a sheet. Returns the value that its content passes to `close`, or `undefined` if the user dismisses
 * the sheet. It needs a title, a heading inside, or at least a `name` for screen readers, usually that of the
 * button that opens it.
 *
 *     const gif = await openSheet<string>((close) => <GifSearch onPicked={close} />);
 */
export function openSheet<Result = undefined>(
  render: (close: CloseFunction<Result>) => ReactNode,
  { title, hasDragHandle = true, ...options }: SheetOptions = {},
): Promise<Result | undefined> {
  const close: CloseFunction<Result> = (...[result]) => sheet.close(result);
  const info = AppPopupInfo.commonBottomDetailsSheet({
    title,
    isTopBarShowing: hasDragHandle,
    childWidget: render(close),
  });
  const sheet = appNavigator().showBottomSheet(info, options);
  return sheet.closed as Promise<Result | undefined>;
}
