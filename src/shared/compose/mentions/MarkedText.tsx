import type { MentionText } from '#/core/rich-text/mentionText';
import styles from './MentionTextField.module.css';

/**
 * The text as one sees it, mentions in their colour. The field itself lies over it, letter on letter,
 * and shows no text of its own: a plain field is what every keyboard and screen reader can handle.
 */
export function MarkedText({ value: { text, mentions } }: { readonly value: MentionText }) {
  let end = 0;
  const pieces = mentions.flatMap((mention) => {
    const before = text.slice(end, mention.start);
    end = mention.end;
    return [
      before,
      <span
        key={mention.start}
        className={mention.of.trigger === '#' ? styles.value : styles.person}
      >
        {text.slice(mention.start, mention.end)}
      </span>,
    ];
  });
  return (
    <div className={styles.marked} aria-hidden="true">
      {pieces}
      {text.slice(end)}
      {/* A last line without a letter has its height too. */}
      {'\u200b'}
    </div>
  );
}
