/*
 * Reads the content of a message from request variables whose types are not known in advance.
 * Mentions come from the entities of the rich text, while attachments come from three lists of
 * described files and one list of upload ids. URLs that the app sends back are first reduced to
 * stored paths, and files in the storage are then signed afresh. Unreadable text and missing
 * uploads raise `RuleViolation`, which `runWithOutcome` can turn into a message for the user.
 */
import { isObject } from '#/core/records/fields';
import { RawDraftContent } from '#/core/rich-text/rawContent';
import { mediaTypeOf } from '#/platform/mediaTypes';
import { files } from '../company/files';
import type { Attachment, LinkPreview } from '../company/posts/post';
import type { MessageContent } from '../company/posts/validate-message';
import { RuleViolation } from '../company/rule-violation';
import { toStoredSource } from './media-urls';
import type { OperationContext } from './operation';
import { findPerson } from './people';
import { getMap, getText, type Variables } from './variables';

/**
 * Reads a post or comment from a request. Its text is in `input`. The other variables contain the
 * attachments that it keeps, and new ones.
 */
export function parseMessageInput(
  variables: Variables,
  input: Variables,
  context: OperationContext,
): MessageContent {
  const message = getText(input, 'message');
  // The lists are joined in this order, so new uploads come after the attachments that were
  // described in full.
  return {
    message,
    people: findMentionedIds(message, context),
    attachments: [
      ...parseAttachments(variables.already_attach, context),
      ...parseAttachments(variables.attachments, context),
      ...parseAttachments(input.greetings, context),
      ...findUploads(variables.auth_uploads, context),
    ],
    link: parseLink(getMap(input, 'thumbnail'), context),
  };
}

/**
 * Duplicates are removed after the lookup, because an id can be written in several ways. The
 * number 42, the text `42` and its Base64 form `NDI=` all look up the same person, who is then
 * listed once.
 */
function findMentionedIds(message: string, { company }: OperationContext): readonly number[] {
  const ids = parseEntities(message)
    .filter(({ type }) => type === 'mention')
    .map(({ data }) => findPerson(company, getMap(data, 'mention').user_id)?.id);
  return [...new Set(ids.filter((id) => id !== undefined))];
}

function parseEntities(message: string) {
  // The `try` covers both the JSON and the rich text inside it, so either failure reaches the
  // caller as a broken rule.
  try {
    return Object.values(RawDraftContent.fromJson(JSON.parse(message)).entityMap);
  } catch {
    throw new RuleViolation('This text has lost its form on the way here.');
  }
}

const toList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/**
 * The order of the two conversions matters. The base URL and old signature go first, so that
 * `storage/clip.mp4` is left and gets a new signature. A source that is neither below the base URL
 * nor an http address becomes empty, and the filter then drops its entry.
 */
const parseAttachments = (list: unknown, context: OperationContext) =>
  toList(list)
    .filter(isObject)
    .map((entry): Attachment => {
      const [name, type] = [getText(entry, 'name'), getText(entry, 'type')];
      return {
        name,
        type,
        source: toPlayableUrl(toStoredSource(getText(entry, 'src'), context), context),
      };
    })
    .filter(({ source }) => source !== '');

const findUploads = (ids: unknown, { company }: OperationContext) =>
  toList(ids).map((id): Attachment => {
    // An id without a file rejects the message as a whole, where a described attachment without a
    // source is only left out.
    const file = files(company).find(String(id));
    if (!file) throw new RuleViolation('One of the files has not arrived.');
    const name = decodeURIComponent(String(id).split('/').at(-1) ?? '');
    // The type that belongs to the file name wins. The type kept with the file is used if the name
    // gives none.
    const type = mediaTypeOf(name) ?? file.type;
    return { name, type, source: `media/download/${id}` };
  });

/** Returns a signed URL for a file in the storage, because videos are loaded without the session. */
const toPlayableUrl = (source: string, { company }: OperationContext) =>
  source.startsWith('storage/')
    ? `storage/${files(company).signForReading(source.slice('storage/'.length))}`
    : source;

/**
 * Returns no preview for an empty address. The picture is reduced to its stored form but not
 * signed, unlike the attachments.
 */
function parseLink(thumbnail: Variables, context: OperationContext): LinkPreview | undefined {
  const url = getText(thumbnail, 'url');
  if (url === '') return undefined;
  return {
    url,
    title: getText(thumbnail, 'title'),
    description: getText(thumbnail, 'description'),
    picture: toStoredSource(getText(thumbnail, 'images'), context),
    type: getText(thumbnail, 'type'),
  };
}
