import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { appNavigator } from './appNavigator';

interface Option {
  readonly label: MessageKey;
  /** A drawing from `ionicons/icons`. */
  readonly icon: string;
  /** Has no line below it. */
  readonly isLast?: boolean;
}

/** Offers several things to do, and answers with the chosen one once the sheet has closed. */
export function chooseOption<T extends Option>(
  offered: readonly T[],
  title?: string,
): Promise<T | undefined> {
  const childWidget = offered.map((option) => (
    <SheetOptionRow
      key={option.label}
      icon={<Icon icon={option.icon} />}
      label={text(option.label)}
      onPress={() => appNavigator().pop(option)}
      showDivider={!option.isLast}
    />
  ));
  return appNavigator().showBottomSheet<T>(
    AppPopupInfo.commonBottomDetailsSheet({ title, isTopBarShowing: true, childWidget }),
  );
}
