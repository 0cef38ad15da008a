/*
 * Turns the loosely typed variables of a request into a draft of a post or comment. The message is
 * kept as the text that arrived, and is parsed only to find the people it mentions. Attachments
 * from several lists are brought into one form and joined, and a link preview is added if there is
 * one. A message that cannot be parsed or an upload that is not found ends the whole draft with
 * `NotPossible`.
 */
import { isObject } from '#/core/records/fields';
import { RawDraftContent } from '#/core/rich-text/rawContent';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { files } from '../company/files';
import { NotPossible } from '../company/not-possible';
import type { Draft } from '../company/posts/manners';
import type { Attachment, LinkPreview } from '../company/posts/post';
import type { Context } from './operation';
import { personWith } from './people';
import { sourceOf } from './sources';
import { mapIn, textIn, type Variables } from './variables';

/**
 * Reads a post or comment from a request. Its text is in `input`. The other variables contain the
 * attachments that it keeps, and new ones.
 */
export function draftIn(variables: Variables, input: Variables, context: Context): Draft {
  const message = textIn(input, 'message');
  return {
    message,
    people: mentionedIn(message, context),
    attachments: [
      ...entries(variables.already_attach, context),
      ...entries(variables.attachments, context),
      ...entries(input.greetings, context),
      ...uploads(variables.auth_uploads, context),
    ],
    link: linkIn(mapIn(input, 'thumbnail'), context),
  };
}

/**
 * Looks up each mention and collects the ids of the people found. Unknown people are dropped and
 * repeated ones count once: 7, unknown, 7, 9 becomes 7, 9.
 */
function mentionedIn(message: string, { company }: Context): readonly number[] {
  const ids = entitiesIn(message)
    .filter(({ type }) => type === 'mention')
    .map(({ data }) => personWith(company, mapIn(data, 'mention').user_id)?.id);
  return [...new Set(ids.filter((id) => id !== undefined))];
}

function entitiesIn(message: string) {
  // Broken JSON and content that the parser rejects both end in the same refusal.
  try {
    return Object.values(RawDraftContent.fromJson(JSON.parse(message)).entityMap);
  } catch {
    throw new NotPossible('This text has lost its form on the way here.');
  }
}

/**
 * A missing list, or a value of another type, counts as empty.
 */
const listOf = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/**
 * Entries that are no objects, or whose source turns out empty, are left out without an error.
 */
const entries = (list: unknown, context: Context) =>
  listOf(list)
    .filter(isObject)
    .map((entry): Attachment => {
      const [name, type] = [textIn(entry, 'name'), textIn(entry, 'type')];
      return { name, type, source: playable(sourceOf(textIn(entry, 'src'), context), context) };
    })
    .filter(({ source }) => source !== '');

const uploads = (ids: unknown, { company }: Context) =>
  listOf(ids).map((id): Attachment => {
    // Unlike the entries above, a missing upload is not skipped, so nothing is posted without a
    // file that its author added.
    const file = files(company).find(String(id));
    if (!file) throw new NotPossible('One of the files has not arrived.');
    // The name is the decoded last part of the id: `a/My%20cat.png` gives `My cat.png`. The source
    // below keeps the id in its encoded form.
    const name = decodeURIComponent(String(id).split('/').at(-1) ?? '');
    const type = mediaTypeOf(name) ?? file.type;
    return { name, type, source: `media/download/${id}` };
  });

/** Returns a signed URL for a file in the storage, because videos are loaded without the session. */
const playable = (source: string, { company }: Context) =>
  source.startsWith('storage/')
    ? `storage/${files(company).signForReading(source.slice('storage/'.length))}`
    : source;

/**
 * The address decides whether there is a preview. Without it, a title or picture is ignored.
 */
function linkIn(thumbnail: Variables, context: Context): LinkPreview | undefined {
  const url = textIn(thumbnail, 'url');
  if (url === '') return undefined;
  return {
    url,
    title: textIn(thumbnail, 'title'),
    description: textIn(thumbnail, 'description'),
    picture: sourceOf(textIn(thumbnail, 'images'), context),
    type: textIn(thumbnail, 'type'),
  };
}
