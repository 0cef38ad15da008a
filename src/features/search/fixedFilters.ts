import { parseTime } from '#/core/format/dates';
import { DefaultAttachmentDatumEntity } from '#/models/search/records';
import type { SearchChoice, SearchFilter } from '#/models/search/routes';
import type { Hit } from './results/findHits';

/** The maximum age of a hit for each choice, in days. */
const maxAgeInDays: Readonly<Record<string, number>> = {
  'Within 1 day': 1,
  'Within 1 week': 7,
  'Within 2 week': 14,
  'Within 1 month': 31,
  'Within 6 month': 183,
  'Within 1 year': 366,
};
const DAY_MS = 24 * 3_600_000;

/** The first matching pattern counts. The MIME types of spreadsheets can also contain "document". */
const attachmentKinds = [
  ['Images', /^image/],
  ['Spreadsheets', /csv|excel|spreadsheet/],
  ['Documents', /^text|pdf|word|document|presentation|powerpoint/],
] as const;

const attachmentKind = (mimeType: string) =>
  attachmentKinds.find(([, words]) => words.test(mimeType))?.[0];

const toChoices = (...names: readonly string[]): readonly SearchChoice[] =>
  names.map((name) => ({ id: name, name, picture: '' }));

/** The names are the same in all languages. */
export const fixedFilterChoices = {
  type: toChoices('Spreadsheets', 'Documents', 'Images', 'Others'),
  date: toChoices(...Object.keys(maxAgeInDays)),
};

/** Returns whether a hit matches the selected date and type. The backend can't filter by them. */
export function matchesFilter(hit: Hit, { date: [date], type: [type] }: SearchFilter): boolean {
  const time = parseTime(hit.createdAt)?.getTime() ?? 0;
  if (date && Date.now() - time > (maxAgeInDays[date.id] ?? 0) * DAY_MS) return false;
  return (
    !type ||
    !(hit instanceof DefaultAttachmentDatumEntity) ||
    hit.attachments.some((file) => (attachmentKind(file.type) ?? 'Others') === type.id)
  );
}
