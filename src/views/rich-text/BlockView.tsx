import type { CSSProperties, ReactNode, SyntheticEvent } from 'react';
import type { BaseBlock } from '#/core/rich-text/baseBlock';
import {
  getLinkedPage,
  getMention,
  getShortText,
  getString,
  isGroupMention,
  type LinkedPage,
} from '#/core/rich-text/entityData';
import { parseTextColor } from '#/core/rich-text/textColor';
import styles from './BlockView.module.css';
import { SafeLink } from './SafeLink';
import { withLineBreaks } from './withLineBreaks';

/** Handles taps on links and mentions in a text. */
export interface RichTextActions {
  readonly onLinkTap: (url: string) => void;
  /** Opens the profile of a mentioned person. Without this function, mentions aren't buttons. */
  readonly onMentionTap?: (userId: string, name: string) => void;
  /** Shows a preview of a link inside a quote. Without it, the link opens directly. */
  readonly onLinkPreview?: (page: LinkedPage) => void;
}

interface BlockViewProps {
  readonly block: BaseBlock;
  readonly actions: RichTextActions;
  readonly isQuoted?: boolean;
}

type BlockRenderer = (props: BlockViewProps) => ReactNode;

/**
 * The component for each type of entity. If a text has several entities, a link takes precedence.
 */
const entityRenderers = new Map<string, BlockRenderer>([
  ['LINK', Link],
  ['mention', PersonMention],
  ['#mention', CoreValueMention],
  ['bareUrl', TextWithUrls],
]);

export function BlockView(props: BlockViewProps) {
  const { entityTypes, inlineStyles } = props.block;
  const type = entityTypes.includes('LINK')
    ? 'LINK'
    : entityTypes.find((entityType) => entityRenderers.has(entityType));
  const Renderer = entityRenderers.get(type ?? '') ?? PlainText;
  const content = <Renderer {...props} />;
  return inlineStyles.length > 0 ? <span {...inlineStyle(inlineStyles)}>{content}</span> : content;
}

function inlineStyle(inlineStyles: readonly string[]) {
  const has = (style: string) => inlineStyles.includes(style);
  const lines = [has('UNDERLINE') && 'underline', has('STRIKETHROUGH') && 'line-through'];
  const color = parseTextColor(inlineStyles);
  const style: CSSProperties = {
    fontWeight: has('BOLD') ? 700 : undefined,
    fontStyle: has('ITALIC') ? 'italic' : undefined,
    textDecoration: lines.filter(Boolean).join(' ') || undefined,
    '--color': color,
  };
  return { style, className: color && styles.colored };
}

const PlainText = ({ block }: BlockViewProps) => withLineBreaks(block.segmentText);

function TextWithUrls({ block: { data, segmentText }, actions }: BlockViewProps) {
  const url = String(data.url);
  return (
    <SafeLink url={url} onTap={() => actions.onLinkTap(url)}>
      {withLineBreaks(segmentText.replace(/^mailto:/i, ''))}
    </SafeLink>
  );
}

function Link({ block, actions, isQuoted }: BlockViewProps) {
  const page = getLinkedPage(block.data);
  if (!page) return withLineBreaks(block.segmentText);
  const preview = isQuoted ? actions.onLinkPreview : undefined;
  return (
    <SafeLink
      url={page.link}
      onTap={() => (preview ? preview(page) : actions.onLinkTap(page.link))}
    >
      {withLineBreaks(block.segmentText)}
    </SafeLink>
  );
}

function PersonMention({ block, actions: { onMentionTap } }: BlockViewProps) {
  const mention = getMention(block.data);
  const name = (mention && getShortText(mention, 'name')) ?? block.segmentText;
  // The backend may store the name "null" for colleagues who have left the company.
  if (name.toLowerCase() === 'null') return null;
  const userId = mention && getString(mention, 'user_id');
  if (!onMentionTap || !userId || isGroupMention(name)) {
    return <span className={styles.mention}>{name}</span>;
  }
  const openProfile = (event: SyntheticEvent) => {
    event.stopPropagation();
    onMentionTap(userId, name);
  };
  return (
    // biome-ignore lint/a11y/useSemanticElements: the text of a `button` can't wrap like the text around it
    <span
      role="button"
      tabIndex={0}
      data-pressable
      className={styles.mention}
      onClick={openProfile}
      onKeyDown={(event) => {
        if (event.key === 'Enter') openProfile(event);
      }}
    >
      {name}
    </span>
  );
}

function CoreValueMention({ block: { data, segmentText } }: BlockViewProps) {
  const mention = getMention(data);
  return <strong>{mention ? getShortText(mention, 'name') : segmentText}</strong>;
}
