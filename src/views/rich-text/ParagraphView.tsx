import { BaseBlock } from '#/core/rich-text/baseBlock';
import { blocksByLine } from '#/core/rich-text/blocksByLine';
import { isListItem, type ParagraphBlock } from '#/core/rich-text/blockTreeBuilder';
import { DirectedLines } from '#/views/small/DirectedLines';
import { BlockView, type RichTextActions } from './BlockView';
import styles from './ParagraphView.module.css';

interface ParagraphViewProps {
  readonly paragraph: ParagraphBlock;
  readonly actions: RichTextActions;
}

/** Headings in a post start at level 2, because the page title is level 1. */
const headings = new Map([
  ['header-one', { Heading: 'h2', className: styles.heading1 }],
  ['header-two', { Heading: 'h2', className: styles.heading2 }],
  ['header-three', { Heading: 'h3', className: styles.heading3 }],
  ['header-four', { Heading: 'h3', className: styles.heading4 }],
  ['header-five', { Heading: 'h4', className: styles.heading5 }],
  ['header-six', { Heading: 'h4', className: styles.heading6 }],
] as const);

export function ParagraphView({ paragraph, actions }: ParagraphViewProps) {
  const { blockType, children, depth, isApart, number } = paragraph;
  const text = children[0]?.text ?? '';
  const blockProps = (style = '') => ({
    className: isApart ? `${styles.apart} ${style}` : style,
    // Each paragraph has the direction of its language. If it has no letters, it has the direction
    // of the page.
    dir: /\p{L}/u.test(text) ? 'auto' : undefined,
  });

  const heading = headings.get(blockType as 'header-one');
  const isQuoted = blockType === 'blockquote';
  const blocks = heading ? [new BaseBlock({ text, end: text.length })] : children;
  const lines = blocksByLine(blocks).map((line) =>
    line.map((block) => (
      <BlockView key={block.start} block={block} actions={actions} isQuoted={isQuoted} />
    )),
  );
  const content = <DirectedLines lines={lines} />;
  if (heading)
    return <heading.Heading {...blockProps(heading.className)}>{content}</heading.Heading>;
  if (isQuoted) return <blockquote {...blockProps(styles.quote)}>{content}</blockquote>;
  if (!isListItem(blockType)) return <p {...blockProps(styles.plain)}>{content}</p>;
  return (
    <p {...blockProps(styles.item)} style={{ '--levels': Math.max(0, depth - 1) }}>
      <span className={styles.marker}>{number ? `${number}.` : '-'} </span>
      {content}
    </p>
  );
}
