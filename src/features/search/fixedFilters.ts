import { parseTime } from '#/core/format/dates';
import { DefaultAttachmentDatumEntity } from '#/models/search/records';
import type { SearchChoice, SearchFilter } from '#/models/search/routes';
import type { Hit } from './results/findHits';

/** How many days each choice reaches back. */
const maxAgeInDays: Readonly<Record<string, number>> = {
  'Within 1 day': 1,
  'Within 1 week': 7,
  'Within 2 week': 14,
  'Within 1 month': 31,
  'Within 6 month': 183,
  'Within 1 year': 366,
};
const DAY = 24 * 3_600_000;

/** The first that fits a MIME type decides; "officedocument" stands in those of spreadsheets, too. */
const attachmentKinds = [
  ['Images', /^image/],
  ['Spreadsheets', /csv|excel|spreadsheet/],
  ['Documents', /^text|pdf|word|document|presentation|powerpoint/],
] as const;

const attachmentKind = (mimeType: string) =>
  attachmentKinds.find(([, words]) => words.test(mimeType))?.[0];

const toChoices = (...names: readonly string[]): readonly SearchChoice[] =>
  names.map((name) => ({ id: name, name, picture: '' }));

/** These are the same in every language. */
export const fixedFilterChoices = {
  type: toChoices('Spreadsheets', 'Documents', 'Images', 'Others'),
  date: toChoices(...Object.keys(maxAgeInDays)),
};

/** The service can't search by age and kind of file: what doesn't fit is left out as it arrives. */
export function matchesFilter(hit: Hit, { date: [date], type: [type] }: SearchFilter): boolean {
  const time = parseTime(hit.createdAt)?.getTime() ?? 0;
  if (date && Date.now() - time > (maxAgeInDays[date.id] ?? 0) * DAY) return false;
  return (
    !type ||
    !(hit instanceof DefaultAttachmentDatumEntity) ||
    hit.attachments.some((file) => (attachmentKind(file.type) ?? 'Others') === type.id)
  );
}
