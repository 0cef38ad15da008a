import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { openSheet } from './openSheet';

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
  return openSheet<Option>(
    (close) =>
      offered.map((option) => (
        <SheetOptionRow
          key={option.label}
          icon={<Icon icon={option.icon} flipRtl />}
          label={text(option.label)}
          onPress={() => close(option)}
          showDivider={!option.isLast}
        />
      )),
    { title },
  ) as Promise<T | undefined>;
}
