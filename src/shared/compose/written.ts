import { withoutQuery } from '#/core/addresses/address';
import { required } from '#/core/operations/operation';
import { equals } from '#/core/records/equality';
import { editableText } from '#/core/rich-text/editableText';
import { editedBody } from '#/core/rich-text/editedBody';
import type { MentionText } from '#/core/rich-text/mentionText';
import { namesGroup, writeRichText } from '#/core/rich-text/writeRichText';
import { ImageType } from '#/models/enumerations';
import type { MediaEntry } from '#/models/feed/operations';
import type { Attachment, ThumbnailInfo } from '#/models/feed/records';
import type { LocalFilesEntity } from '#/models/media/records';
import { fileNameOf } from '#/platform/files';
import type { Content } from './content';

/** A file that goes out with a text: one that is stored already, or that was uploaded for it. */
export interface WrittenFile extends MediaEntry {
  readonly upload?: { readonly id: string; readonly path: string };
}

/** What a post or a comment says, as plain data. */
export interface Written {
  /** Where it stands; blank where only the backend knows. */
  readonly groupId: string;
  /** The rich text, as its own JSON document. */
  readonly body: string;
  readonly files: readonly WrittenFile[];
  readonly link: ReturnType<typeof linkOf>;
}

/** The preview of a page as it travels. */
const linkOf = ({ title, description, images, type, url }: ThumbnailInfo) =>
  url ? { title, description, images, type, url } : {};

/** As the backend has it. */
export interface Stored {
  readonly groupId?: string;
  readonly message: string;
  readonly attachments: readonly Attachment[];
  readonly thumbnail: ThumbnailInfo;
}

export const writtenIn = ({ groupId = '', message, attachments, thumbnail }: Stored): Written => ({
  groupId,
  body: message,
  files: attachments.map(storedFile),
  link: linkOf(thumbnail),
});

/**
 * What the user has made of it.
 * @param before of what is edited: headings, lists and links from the website stay
 */
export function writtenFrom(
  { message, files, link }: Content,
  groupId: string,
  before = '',
): Written {
  const { attachmentList, mediaList, videoAttachments } = files;
  return {
    groupId,
    body: bodyFrom(message, groupId, before),
    files: [
      ...attachmentList.map(storedFile),
      ...mediaList.map(chosenFile),
      // The query of a film's address says which version it is.
      ...videoAttachments.map(({ src, name, type }) => ({ src, name, type })),
    ],
    link: linkOf(link.card),
  };
}

/** The query may sign the address, or say who has looked for a GIF. */
const storedFile = ({ src, name, type }: MediaEntry) => ({ src: withoutQuery(src), name, type });

const chosenFile = ({ type, path, uploadAuthId: id }: LocalFilesEntity): WrittenFile =>
  type === ImageType.gif
    ? storedFile({ src: path, name: '', type: 'image/gif' })
    : { src: '', name: fileNameOf(path), type: '', upload: { id, path } };

function bodyFrom(message: MentionText, groupId: string, before: string): string {
  const edited = editedBody(before, message, groupId);
  if (!edited) return JSON.stringify(writeRichText(message, groupId));
  return equals(edited, JSON.parse(before)) ? before : JSON.stringify(edited);
}

/**
 * What it says as it travels.
 * @param triggers the signs of those whom or what it names that the backend wants to know of
 * @param current the post or comment as it is by now: its files don't travel again
 */
export function travelling({ body, files, link }: Written, triggers: string, current?: Written) {
  const message = editableText(body);
  const known = new Set(current?.files.map(({ src }) => src));
  const stored = files.filter(({ upload }) => !upload);
  return {
    // An answer may lack the words. Saved like that, they would be lost.
    body: JSON.parse(required(body || undefined, 'words')) as object,
    tags: message.mentions.flatMap(({ of }) =>
      of.id && triggers.includes(of.trigger) ? of.id : [],
    ),
    groupTag: namesGroup(message),
    thumbnail: link,
    authUploads: files.flatMap(({ upload }) => upload?.id ?? []),
    attachments: stored.filter(({ src }) => !known.has(src)),
    keptAttachments: stored.filter(({ src }) => known.has(src)),
  };
}
