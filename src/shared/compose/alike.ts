import { withoutQuery } from '#/core/addresses/address';
import type { Editable } from '#/core/changes/edits';
import { beginningOf } from '#/core/format/readable';
import { equals } from '#/core/records/equality';
import { editableText } from '#/core/rich-text/editableText';
import { plainText } from '#/core/rich-text/plainText';
import type { Stored, Written, WrittenFile } from './written';

/** What tells it from others in a message. */
export const nameOf = ({ body, files }: Written): string =>
  beginningOf(plainText(body)) || (files[0]?.name ?? '');

/** The same words and files make the same post or comment. */
export const sayingOf = ({ body, files }: Written) =>
  JSON.stringify([plainText(body), files.map(idOf)]);

/** Whether this has come of it. Files get other names and addresses on their way. */
export const isMadeOf = ({ body, files }: Written, { message, attachments }: Stored) =>
  attachments.length === files.length && plainText(message) === plainText(body);

/** An uploaded file gets its address there, and is known again by its name. */
const idOf = ({ name, src }: WrittenFile) => name || withoutQuery(src);

/** What all edits of posts and comments have in common. */
export const rewriting = {
  ids: { files: idOf },
  // The backend may write down the same in another way.
  saysSame: (one, other) => equals(gistOf(one), gistOf(other)),
} satisfies Partial<Editable<Written>>;

function gistOf({ body, files, link }: Written) {
  const { text, mentions } = editableText(body);
  const named = mentions.map(({ start, of }) => [start, of.trigger, of.id]);
  // Another one of the same name may still be on its way.
  return [text, named, files.map((file) => [idOf(file), file.upload !== undefined]), link.url];
}
