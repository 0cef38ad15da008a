/*
 * Offers example entries as buttons. An example that is already selected stays in place but is
 * disabled, so the others don't move.
 */
import { text } from '#/messages/text';
import styles from './ExampleEntries.module.css';

interface ExampleEntriesProps {
  /**
   * Must not contain duplicates, because the text is also the key.
   */
  readonly examples: readonly string[];
  /**
   * Compared by exact text, so "go" doesn't disable "Go".
   */
  readonly selectedEntries: readonly string[];
  readonly onChoose: (example: string) => void;
}

export const ExampleEntries = ({ examples, selectedEntries, onChoose }: ExampleEntriesProps) => (
  <section>
    <h2 className={styles.title}>{text('few_examples')}</h2>
    <div className={styles.examples}>
      {examples.map((example) => (
        <button
          key={example}
          type="button"
          className={styles.example}
          disabled={selectedEntries.includes(example)}
          onClick={() => onChoose(example)}
        >
          <bdi>{example}</bdi>
        </button>
      ))}
    </div>
  </section>
);
