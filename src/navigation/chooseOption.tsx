import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { type RestrictedOption, useFilterPermitted } from '#/models/access/permissions';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { openSheet } from './openSheet';

interface Option extends RestrictedOption {
  readonly label: MessageKey;
  /** A drawing from `ionicons/icons`. */
  readonly icon: string;
}

/**
 * Offers several things to do, and answers with the chosen one once the sheet has closed. Without a title
 * it is the menu behind the three dots, unless `name` tells screen readers something else.
 */
export function chooseOption<T extends Option>(
  options: readonly T[],
  title?: string,
  name = title ?? text('more_options'),
): Promise<T | undefined> {
  return openSheet<Option>((close) => <Options options={options} onChoose={close} />, {
    title,
    name,
  }) as Promise<T | undefined>;
}

interface OptionsProps {
  readonly options: readonly Option[];
  readonly onChoose: (option: Option) => void;
}

/** What the user may do can become known while the sheet is already open. */
function Options({ options, onChoose }: OptionsProps) {
  return useFilterPermitted(options).map((option) => (
    <SheetOptionRow
      key={option.label}
      icon={<Icon icon={option.icon} flipRtl />}
      label={text(option.label)}
      onPress={() => onChoose(option)}
      showDivider
    />
  ));
}
