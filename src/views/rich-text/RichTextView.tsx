import { useMemo, useState } from 'react';
import { foldedMessage, hasRichTextContent, unfoldedMessage } from '#/core/rich-text/paragraphs';
import { openBrowserUrl } from '#/core/urls/openBrowserUrl';
import { text } from '#/messages/text';
import type { RichTextActions } from './BlockView';
import { ParagraphView } from './ParagraphView';
import styles from './RichTextView.module.css';

interface RichTextViewProps extends Partial<RichTextActions> {
  /** The stored text of a post or comment. Nothing is rendered if it is empty. */
  readonly message: string;
  /** Overrides the text style of posts. */
  readonly className?: string;
}

/** The text of a post or comment, with headings, lists, quotes, mentions and links. */
export function RichTextView({ message, className = '', ...customActions }: RichTextViewProps) {
  const [isUnfolded, setUnfolded] = useState(false);
  const { paragraphs, isFolded } = useMemo(
    () => (isUnfolded ? unfoldedMessage(message) : foldedMessage(message)),
    [message, isUnfolded],
  );
  if (!hasRichTextContent(message)) return null;
  const actions = { onLinkTap: openBrowserUrl, ...customActions };
  return (
    <div
      className={`${styles.body} ${className}`}
      style={{ textAlign: alignments.get(paragraphs[0]?.data.textAlignment) }}
    >
      {paragraphs.map((paragraph, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the paragraphs are never reordered
        <ParagraphView key={index} paragraph={paragraph} actions={actions} />
      ))}
      {isFolded && !isUnfolded && (
        <button
          type="button"
          className={styles.more}
          onClick={(event) => {
            // Don't open the card that contains the text.
            event.stopPropagation();
            setUnfolded(true);
          }}
        >
          {text('show_more')}
        </button>
      )}
    </div>
  );
}

const alignments = new Map<unknown, 'center' | 'end'>([
  ['center', 'center'],
  ['right', 'end'],
]);
