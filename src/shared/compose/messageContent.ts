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

/** A file that goes out with a text: one that is stored already, or that was uploaded for it. */
export interface MessageFile extends MediaEntry {
  readonly upload?: { readonly id: string; readonly path: string };
}

/** What a post or a comment says, as plain data. */
export interface MessageContent {
  /** Where it stands; blank where only the backend knows. */
  readonly groupId: string;
  /** The rich text, as its own JSON document. */
  readonly body: string;
  readonly files: readonly MessageFile[];
  readonly link: ReturnType<typeof toMessageLink>;
}

/** The preview of a page as it travels. */
const toMessageLink = ({ title, description, images, type, url }: ThumbnailInfo) =>
  url ? { title, description, images, type, url } : {};

/** As the backend has it. */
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
 * What the user has made of it.
 * @param before of what is edited: headings, lists and links from the website stay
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
      // The query of a film's address says which version it is.
      ...videoAttachments.map(({ src, name, type }) => ({ src, name, type })),
    ],
    link: toMessageLink(link.card),
  };
}

/** The query may sign the address, or say who has looked for a GIF. */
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
  const edited = applyTextEdit(before, message, groupId);
  if (!edited) return JSON.stringify(writeRichText(message, groupId));
  return equals(edited, JSON.parse(before)) ? before : JSON.stringify(edited);
}

/**
 * What it says as it travels.
 * @param triggers the signs of those whom or what it names that the backend wants to know of
 * @param current the post or comment as it is by now: its files don't travel again
 */
export function toRequestVariables(
  { body, files, link }: MessageContent,
  triggers: string,
  current?: MessageContent,
) {
  const message = toEditableText(body);
  const knownPaths = new Set(current?.files.map(({ src }) => src));
  const stored = files.filter(({ upload }) => !upload);
  return {
    // An answer may lack the words. Saved like that, they would be lost.
    body: JSON.parse(required(body || undefined, 'words')) as object,
    tags: message.mentions.flatMap(({ of }) =>
      of.id && triggers.includes(of.trigger) ? of.id : [],
    ),
    groupTag: mentionsGroup(message),
    thumbnail: link,
    authUploads: files.flatMap(({ upload }) => upload?.id ?? []),
    attachments: stored.filter(({ src }) => !knownPaths.has(src)),
    keptAttachments: stored.filter(({ src }) => knownPaths.has(src)),
  };
}
