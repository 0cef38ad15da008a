import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { type Offer, usePermitted } from '#/models/access/may';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { openSheet } from './openSheet';

interface Option extends Offer {
  readonly label: MessageKey;
  /** A drawing from `ionicons/icons`. */
  readonly icon: string;
}

/**
 * Offers several things to do, and answers with the chosen one once the sheet has closed. Without a title
 * it is the menu behind the three dots, unless `name` tells screen readers something else.
 */
export function chooseOption<T extends Option>(
  offered: readonly T[],
  title?: string,
  name = title ?? text('more_options'),
): Promise<T | undefined> {
  return openSheet<Option>((close) => <Options offered={offered} onChoose={close} />, {
    title,
    name,
  }) as Promise<T | undefined>;
}

interface OptionsProps {
  readonly offered: readonly Option[];
  readonly onChoose: (option: Option) => void;
}

/** What the user may do can become known while the sheet is already open. */
function Options({ offered, onChoose }: OptionsProps) {
  return usePermitted(offered).map((option) => (
    <SheetOptionRow
      key={option.label}
      icon={<Icon icon={option.icon} flipRtl />}
      label={text(option.label)}
      onPress={() => onChoose(option)}
      showDivider
    />
  ));
}
