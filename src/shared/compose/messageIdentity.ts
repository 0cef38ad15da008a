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
  JSON.stringify([plainText(body), files.map(({ name, src }) => name || withoutQuery(src))]);

/**
 * Returns whether a stored message has this content. Only the number of files is compared, because the
 * backend changes their names and URLs.
 */
export const hasSameContent = (
  { body, files }: MessageContent,
  { message, attachments }: StoredMessage,
) => attachments.length === files.length && plainText(message) === plainText(body);

/** Distinguishes files with the same name, such as two versions of a document. */
const fileKey = ({ src, upload }: MessageFile) => upload?.id ?? withoutQuery(src);

/** The options of `editSubmission` that are the same for posts and comments. */
export const messageEditing = {
  entryIds: { files: fileKey },
  replaceUploads,
  // The backend may return the same text in another format.
  isSameContent: (a, b) => equals(comparableContent(a), comparableContent(b)),
} satisfies Partial<EditSubmission<MessageContent>>;

/** A stored file counts as the user's upload if it is new and has the same name. */
function replaceUploads(
  versions: readonly MessageContent[],
  currentContent: MessageContent,
  savedCount: number,
): readonly MessageContent[] {
  const ownFiles = versions.flatMap(({ files }) => files);
  const ownKeys = new Set(ownFiles.map(fileKey));
  const newFiles = currentContent.files.filter((file) => !ownKeys.has(fileKey(file)));
  const storedFiles = new Map<string, MessageFile>();
  for (const file of versions.slice(0, savedCount).flatMap(({ files }) => files)) {
    if (!file.upload || storedFiles.has(file.upload.id)) continue;
    const index = newFiles.findIndex(({ name }) => name === file.name);
    const [storedFile] = index < 0 ? [] : newFiles.splice(index, 1);
    if (storedFile) storedFiles.set(file.upload.id, storedFile);
  }
  const replaceUpload = (file: MessageFile) => storedFiles.get(fileKey(file)) ?? file;
  return versions.map((version) => ({ ...version, files: version.files.map(replaceUpload) }));
}

function comparableContent({ body, files, link }: MessageContent) {
  const { text, mentions } = toEditableText(body);
  const comparableMentions = mentions.map(({ start, of }) => [start, of.trigger, of.id]);
  return [text, comparableMentions, files.map(fileKey), link.url];
}
