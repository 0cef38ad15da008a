import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { type RestrictedOption, useFilterPermitted } from '#/models/access/permissions';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { openSheet } from './openSheet';

interface Option extends RestrictedOption {
  readonly label: MessageKey;
  /** An icon from `ionicons/icons`. */
  readonly icon: string;
}

/**
 * Opens a sheet with options, and returns the chosen one after the sheet has closed. `name` is the sheet's
 * name for screen readers.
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

/** Filters again when the permissions are loaded while the sheet is open. */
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
