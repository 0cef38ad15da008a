import { excerpt } from '#/core/format/truncate';
import type { EditableRecord } from '#/core/outbox/recordEdits';
import { equals } from '#/core/records/equality';
import { plainText } from '#/core/rich-text/plainText';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { withoutQuery } from '#/core/urls/url';
import type { MessageContent, MessageFile, StoredMessage } from './messageContent';

/** What tells it from others in a message. */
export const messageExcerpt = ({ body, files }: MessageContent): string =>
  excerpt(plainText(body)) || (files[0]?.name ?? '');

/** The same words and files make the same post or comment. */
export const messageKey = ({ body, files }: MessageContent) =>
  JSON.stringify([plainText(body), files.map(fileKey)]);

/** Whether this has come of it. Files get other names and addresses on their way. */
export const hasSameContent = (
  { body, files }: MessageContent,
  { message, attachments }: StoredMessage,
) => attachments.length === files.length && plainText(message) === plainText(body);

/** An uploaded file gets its address there, and is known again by its name. */
const fileKey = ({ name, src }: MessageFile) => name || withoutQuery(src);

/** What all edits of posts and comments have in common. */
export const messageEditing = {
  entryIds: { files: fileKey },
  // The backend may write down the same in another way.
  isSameContent: (a, b) => equals(comparableContent(a), comparableContent(b)),
} satisfies Partial<EditableRecord<MessageContent>>;

function comparableContent({ body, files, link }: MessageContent) {
  const { text, mentions } = toEditableText(body);
  const named = mentions.map(({ start, of }) => [start, of.trigger, of.id]);
  // Another one of the same name may still be on its way.
  return [text, named, files.map((file) => [fileKey(file), file.upload !== undefined]), link.url];
}
