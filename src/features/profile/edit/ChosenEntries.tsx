import { close } from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { IconButton } from '#/views/small/IconButton';
import styles from './ChosenEntries.module.css';
import { EntryField } from './EntryField';

interface ChosenEntriesProps {
  readonly icon: string;
  readonly title: MessageKey;
  readonly hint: MessageKey;
  readonly entries: readonly string[];
  readonly options: readonly string[];
  /** What stands in the field, and isn't an entry yet. */
  readonly typed: string;
  readonly onType: (typed: string) => void;
  readonly onAdd: (entry: string) => void;
  readonly onRemove: (place: number) => void;
}

/** What a list has so far, each with a way to take it out, and behind them the field for more. */
export function ChosenEntries(props: ChosenEntriesProps) {
  const { icon, title, hint, entries, onRemove, ...field } = props;
  /** An entry may be in the list twice. */
  const countBefore = (place: number) =>
    entries.slice(0, place).filter((entry) => entry === entries[place]).length;
  return (
    <section>
      <h2 className={styles.title}>
        <Icon className={styles.icon} icon={icon} />
        {text(title)}
      </h2>
      <div className={styles.box}>
        {entries.map((entry, place) => (
          <span key={`${entry} ${countBefore(place)}`} className={styles.entry}>
            <bdi>{entry}</bdi>
            <IconButton
              className={styles.remove}
              icon={close}
              label={`${text('delete')} ${entry}`}
              onClick={() => onRemove(place)}
            />
          </span>
        ))}
        <EntryField {...field} hint={text(hint)} />
      </div>
    </section>
  );
}
