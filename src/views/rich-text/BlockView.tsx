import type { CSSProperties, ReactNode, SyntheticEvent } from 'react';
import type { BaseBlock } from '#/core/rich-text/baseBlock';
import {
  isWholeGroup,
  type LinkedPage,
  linkedPage,
  mentionIn,
  textIn,
} from '#/core/rich-text/entityData';
import { linkify } from '#/core/rich-text/linkify';
import { textColorOf } from '#/core/rich-text/textColor';
import { AddressLink } from './AddressLink';
import styles from './BlockView.module.css';

/** What a tap inside a message does. */
export interface RichTextActions {
  readonly onLinkTap: (address: string) => void;
  /** Without it, the names of colleagues can't be tapped. */
  readonly onMentionTap?: (userId: string) => void;
  /** A link in a quote shows what is behind it before it leads there. Without it, it leads there. */
  readonly onLinkPreview?: (page: LinkedPage) => void;
}

interface BlockViewProps {
  readonly block: BaseBlock;
  readonly actions: RichTextActions;
  readonly isQuoted?: boolean;
}

type BlockRenderer = (props: BlockViewProps) => ReactNode;

/** How the entities are drawn. Where several lie over a text, it is a link before all else. */
const renderers = new Map<string, BlockRenderer>([
  ['LINK', Link],
  ['mention', PersonMention],
  ['#mention', CoreValueMention],
]);

export function BlockView(props: BlockViewProps) {
  const { entityTypes, inlineStyles } = props.block;
  const type = entityTypes.includes('LINK')
    ? 'LINK'
    : entityTypes.find((one) => renderers.has(one));
  const Renderer = renderers.get(type ?? '') ?? PlainText;
  const content = <Renderer {...props} />;
  return inlineStyles.length > 0 ? <span {...look(inlineStyles)}>{content}</span> : content;
}

function look(inlineStyles: readonly string[]) {
  const has = (style: string) => inlineStyles.includes(style);
  const lines = [has('UNDERLINE') && 'underline', has('STRIKETHROUGH') && 'line-through'];
  const color = textColorOf(inlineStyles);
  const style: CSSProperties = {
    fontWeight: has('BOLD') ? 700 : undefined,
    fontStyle: has('ITALIC') ? 'italic' : undefined,
    textDecoration: lines.filter(Boolean).join(' ') || undefined,
    '--color': color,
  };
  return { style, className: color && styles.colored };
}

function PlainText({ block, actions }: BlockViewProps) {
  return linkify(block.segmentText).map(({ text, address }, index) =>
    address ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: a message never changes
      <AddressLink key={index} address={address} onTap={() => actions.onLinkTap(address)}>
        {text}
      </AddressLink>
    ) : (
      text
    ),
  );
}

function Link({ block, actions, isQuoted }: BlockViewProps) {
  const page = linkedPage(block.data);
  if (!page) return block.segmentText;
  const preview = isQuoted ? actions.onLinkPreview : undefined;
  return (
    <AddressLink
      address={page.link}
      onTap={() => (preview ? preview(page) : actions.onLinkTap(page.link))}
    >
      {block.segmentText}
    </AddressLink>
  );
}

function PersonMention({ block, actions: { onMentionTap } }: BlockViewProps) {
  const mention = mentionIn(block.data);
  const name = (mention && textIn(mention, 'name')) ?? block.segmentText;
  // A colleague who has left may have become this word in the backend's data.
  if (name.toLowerCase() === 'null') return null;
  const userId = mention && textIn(mention, 'user_id');
  if (!onMentionTap || !userId || isWholeGroup(name)) {
    return <span className={styles.mention}>{name}</span>;
  }
  const open = (event: SyntheticEvent) => {
    event.stopPropagation();
    onMentionTap(userId);
  };
  return (
    // biome-ignore lint/a11y/useSemanticElements: a button is a box that no line can break
    <span
      role="button"
      tabIndex={0}
      data-pressable
      className={styles.mention}
      onClick={open}
      onKeyDown={(event) => {
        if (event.key === 'Enter') open(event);
      }}
    >
      {name}
    </span>
  );
}

function CoreValueMention({ block: { data, segmentText } }: BlockViewProps) {
  const mention = mentionIn(data);
  return <strong>{mention ? textIn(mention, 'name') : segmentText}</strong>;
}
