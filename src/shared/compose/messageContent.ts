import { required } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import { applyTextEdit } from '#/core/rich-text/applyTextEdit';
import type { MentionText } from '#/core/rich-text/mentionText';
import { toEditableText } from '#/core/rich-text/toEditableText';
import { mentionsGroup, writeRichText } from '#/core/rich-text/writeRichText';
import { withoutQuery } from '#/core/urls/url';
import { ImageType } from '#/models/enumerations';
import type { MediaEntry } from '#/models/feed/operations';
import type { Attachment, ThumbnailInfo } from '#/models/feed/records';
import type { LocalFilesEntity } from '#/models/media/records';
import { getFileName } from '#/platform/files';
import type { Content } from './content';

/** An attached file. It was either stored before or uploaded for this message. */
export interface MessageFile extends MediaEntry {
  readonly upload?: { readonly id: string; readonly path: string };
}

/** The content of a post or comment, as plain data. */
export interface MessageContent {
  /** The group of the post, or an empty string if only the backend knows it. */
  readonly groupId: string;
  /** The rich text, as JSON. */
  readonly body: string;
  readonly files: readonly MessageFile[];
  readonly link: ReturnType<typeof toMessageLink>;
}

/** Returns a link preview in the format of the backend. */
const toMessageLink = ({ title, description, images, type, url }: ThumbnailInfo) =>
  url ? { title, description, images, type, url } : {};

/** A post or comment as the backend returns it. */
export interface StoredMessage {
  readonly groupId?: string;
  readonly message: string;
  readonly attachments: readonly Attachment[];
  readonly thumbnail: ThumbnailInfo;
}

export const fromStoredMessage = ({
  groupId = '',
  message,
  attachments,
  thumbnail,
}: StoredMessage): MessageContent => ({
  groupId,
  body: message,
  files: attachments.map(fromStoredFile),
  link: toMessageLink(thumbnail),
});

/**
 * Returns the content that the user has written.
 * @param before the rich text before an edit. Its headings, lists and links are kept.
 */
export function fromEditorContent(
  { message, files, link }: Content,
  groupId: string,
  before = '',
): MessageContent {
  const { attachmentList, mediaList, videoAttachments } = files;
  return {
    groupId,
    body: createMessageBody(message, groupId, before),
    files: [
      ...attachmentList.map(fromStoredFile),
      ...mediaList.map(fromChosenFile),
      // The query of a video URL contains the version, so it must be kept.
      ...videoAttachments.map(({ src, name, type }) => ({ src, name, type })),
    ],
    link: toMessageLink(link.card),
  };
}

/** Removes the query of the URL, which may contain a signature or a user id. */
const fromStoredFile = ({ src, name, type }: MediaEntry) => ({
  src: withoutQuery(src),
  name,
  type,
});

const fromChosenFile = ({ type, path, uploadAuthId: id }: LocalFilesEntity): MessageFile =>
  type === ImageType.gif
    ? fromStoredFile({ src: path, name: '', type: 'image/gif' })
    : { src: '', name: getFileName(path), type: '', upload: { id, path } };

function createMessageBody(message: MentionText, groupId: string, before: string): string {
  const editedBody = applyTextEdit(before, message, groupId);
  if (!editedBody) return JSON.stringify(writeRichText(message, groupId));
  return equals(editedBody, JSON.parse(before)) ? before : JSON.stringify(editedBody);
}

/**
 * Returns the variables of a request that saves the content.
 * @param triggers "@" or "#", for mentions that the backend expects in `tags`
 * @param currentContent the current content of an edited post or comment, whose files aren't sent again
 */
export function toRequestVariables(
  { body, files, link }: MessageContent,
  triggers: string,
  currentContent?: MessageContent,
) {
  const message = toEditableText(body);
  const knownPaths = new Set(currentContent?.files.map(({ src }) => src));
  const storedFiles = files.filter(({ upload }) => !upload);
  return {
    // The backend may have returned no text. Throw, rather than overwriting the text with an empty one.
    body: JSON.parse(required(body || undefined, 'words')) as object,
    tags: message.mentions.flatMap(({ of }) =>
      of.id && triggers.includes(of.trigger) ? of.id : [],
    ),
    groupTag: mentionsGroup(message),
    thumbnail: link,
    authUploads: files.flatMap(({ upload }) => upload?.id ?? []),
    attachments: storedFiles.filter(({ src }) => !knownPaths.has(src)),
    keptAttachments: storedFiles.filter(({ src }) => knownPaths.has(src)),
  };
}
