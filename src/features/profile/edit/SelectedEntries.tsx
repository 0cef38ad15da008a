/*
 * Shows the entries chosen so far, each with a remove button, followed by the input for adding
 * more. It holds no state: additions, removals and typed text all go back to the parent through
 * callbacks.
 */
import { close } from 'ionicons/icons';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { IconButton } from '#/views/small/IconButton';
import { EntryField } from './EntryField';
import styles from './SelectedEntries.module.css';

interface SelectedEntriesProps {
  readonly icon: string;
  readonly title: MessageKey;
  readonly hint: MessageKey;
  readonly entries: readonly string[];
  readonly options: readonly string[];
  /** The text in the input, which isn't an entry yet. */
  readonly inputText: string;
  readonly onInputChange: (typed: string) => void;
  readonly onAdd: (entry: string) => void;
  /**
   * Gets the position rather than the text, which couldn't tell two equal entries apart.
   */
  readonly onRemove: (index: number) => void;
}

export function SelectedEntries(props: SelectedEntriesProps) {
  // The remaining props, namely the options, the input text and its two callbacks, pass through to
  // EntryField unchanged. The hint is taken out because it is a message key and must be translated
  // first.
  const { icon, title, hint, entries, onRemove, ...field } = props;
  /** Makes the keys unique, because an entry may occur twice. */
  const countBefore = (index: number) =>
    entries.slice(0, index).filter((entry) => entry === entries[index]).length;
  // For "R, Go, R" the keys are "R 0", "Go 0" and "R 1".
  return (
    <section>
      <h2 className={styles.title}>
        <Icon className={styles.icon} icon={icon} />
        {text(title)}
      </h2>
      <div className={styles.box}>
        {entries.map((entry, index) => (
          <span key={`${entry} ${countBefore(index)}`} className={styles.entry}>
            <bdi>{entry}</bdi>
            <IconButton
              className={styles.remove}
              icon={close}
              label={`${text('delete')} ${entry}`}
              onClick={() => onRemove(index)}
            />
          </span>
        ))}
        <EntryField {...field} hint={text(hint)} />
      </div>
    </section>
  );
}
