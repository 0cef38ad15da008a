import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { paragraphsOf, richTextHasText } from '#/core/rich-text/paragraphs';
import type { RichTextActions } from './BlockView';
import { ParagraphView } from './ParagraphView';
import styles from './RichTextView.module.css';

interface RichTextViewProps extends Partial<RichTextActions> {
  /** As stored with a post or comment. Without anything to read, nothing is drawn. */
  readonly message: string;
  /** The style of plain text, where it is not that of a post. */
  readonly className?: string;
}

/** The text of a post or comment: with headings, lists, quotes, and with mentions and links to tap. */
export function RichTextView({ message, className = '', ...given }: RichTextViewProps) {
  if (!richTextHasText(message)) return null;
  const actions = { onLinkTap: openBrowserUrl, ...given };
  const paragraphs = paragraphsOf(message);
  return (
    <div
      className={`${styles.body} ${className}`}
      style={{ textAlign: alignments.get(paragraphs[0]?.data.textAlignment) }}
    >
      {paragraphs.map((paragraph, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a message never changes
        <ParagraphView key={index} paragraph={paragraph} actions={actions} />
      ))}
    </div>
  );
}

const alignments = new Map<unknown, 'center' | 'end'>([
  ['center', 'center'],
  ['right', 'end'],
]);
