import { excerpt } from '#/core/format/truncate';
import type { EditSubmission } from '#/core/outbox/recordEdits';
import { equals } from '#/core/records/equality';
import { plainText } from '#/core/rich-text/plainText';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { withoutQuery } from '#/core/urls/url';
import type { MessageContent, MessageFile, StoredMessage } from './messageContent';

/** Returns the beginning of the text or a file name, so that users can identify the message. */
export const messageExcerpt = ({ body, files }: MessageContent): string =>
  excerpt(plainText(body)) || (files[0]?.name ?? '');

/** Returns the same key for messages with the same text and files. */
export const messageKey = ({ body, files }: MessageContent) =>
  JSON.stringify([plainText(body), files.map(fileKey)]);

/**
 * Returns whether a stored message has this content. Only the number of files is compared, because the
 * backend changes their names and URLs.
 */
export const hasSameContent = (
  { body, files }: MessageContent,
  { message, attachments }: StoredMessage,
) => attachments.length === files.length && plainText(message) === plainText(body);

/** Files are identified by name, because new uploads have no URL yet. */
const fileKey = ({ name, src }: MessageFile) => name || withoutQuery(src);

/** The options of `editSubmission` that are the same for posts and comments. */
export const messageEditing = {
  entryIds: { files: fileKey },
  // The backend may return the same text in another format.
  isSameContent: (a, b) => equals(comparableContent(a), comparableContent(b)),
} satisfies Partial<EditSubmission<MessageContent>>;

function comparableContent({ body, files, link }: MessageContent) {
  const { text, mentions } = toEditableText(body);
  const comparableMentions = mentions.map(({ start, of }) => [start, of.trigger, of.id]);
  // Distinguish uploads from stored files, which may have the same name.
  return [
    text,
    comparableMentions,
    files.map((file) => [fileKey(file), file.upload !== undefined]),
    link.url,
  ];
}
