/*
 * Turns the backend's event lists into rows for the birthday, work anniversary and new hire tabs.
 * Each loader fetches the events, filters them, and builds a row with a `group` title for each
 * person. `groupByHeading` then gives a heading to the first row of each group. It only compares
 * neighbours, so rows of the same group must already stand together. Dates aren't sorted here: the
 * order within the backend's lists is what the user sees.
 */
import { isoDay } from '#/core/format/dates';
import { decodeUserId } from '#/core/format/userIds';
import { run } from '#/core/operations/run';
import { asSinglePage } from '#/core/paging/asSinglePage';
import { preferences } from '#/core/preferences/preferences';
import { toInteger } from '#/core/records/conversions';
import { text } from '#/messages/text';
import { fetchCelebrations } from '#/models/home/operations';
import type { EventModel } from '#/models/home/records';
import { relativeTimeText } from '#/views/format/relativeTime';
import { nextOccurrence, upcomingDayLabelFor } from './upcomingDays';

export interface Celebration {
  readonly person: EventModel;
  /** The type of the post about this event. */
  readonly postType: string;
  /** The title of the group to which the row belongs. */
  readonly group: string;
  /** The title of the group, only set for its first row. */
  readonly heading?: string;
  readonly description: string;
  /** The date of the event, which is part of the wishboard's URL. */
  readonly dateInfo: string;
}

export const birthdays = asSinglePage(async () => {
  const { today, upcoming } = await loadCelebrations('birthday');
  const row = (person: EventModel, group: string) => ({
    person,
    group,
    postType: 'today_birthday',
    description: text('birthday_list_subtitle'),
    dateInfo: celebrationDay(person),
  });
  // Today's rows share one fixed title, whatever their dates, so a birthday that `nextOccurrence`
  // puts on yesterday still stands under today's heading.
  return groupByHeading([
    ...today.filter(isColleague).map((person) => row(person, text('birthdays_today'))),
    ...upcoming.filter(isColleague).map((person) => row(person, upcomingDayLabel(person))),
  ]);
});

/** Loads the work anniversaries, including the user's own. */
export const workAnniversaries = asSinglePage(async () => {
  const { today, upcoming } = await loadCelebrations('work anniversary');
  const company = preferences().get('companyName');
  // The company name is a parameter because the two lists below write it differently: as stored
  // for today, in title case for upcoming days.
  const row = (person: EventModel, group: string, companyName: string) => ({
    person,
    group,
    postType: 'today_work_anniversary',
    description: yearsText(person, companyName),
    dateInfo: celebrationDay(person),
  });
  return groupByHeading([
    ...today.map((person) => row(person, text('work_anniverasries_today'), company)),
    ...upcoming.map((person) => row(person, upcomingDayLabel(person), titleCaseWords(company))),
  ]);
});

export const newHires = asSinglePage(async () => {
  const { newJoiners } = await run(fetchCelebrations, 2);
  const colleagues = newJoiners.filter(isColleague);
  // Colleagues without a date come first, without a heading.
  const undatedColleagues = colleagues.filter((person) => !hasEventDate(person));
  // Unlike in the other lists, `dateInfo` is the day of joining itself and not its next
  // anniversary. It is empty if there is no date.
  return groupByHeading(
    [...undatedColleagues, ...colleagues.filter(hasEventDate)].map((person) => ({
      person,
      postType: 'new_joinee_v2',
      group: relativeTimeText(person.eventDate),
      description: text('birthday_list_subtitle'),
      dateInfo: person.eventDate ? isoDay(person.eventDate) : '',
    })),
  );
});

/**
 * Groups A, A, B get the headings A, none, B, whereas A, B, A would show A twice. The first row
 * has no predecessor, so it gets its group as heading. Rows are copied, not changed.
 */
const groupByHeading = (rows: readonly Celebration[]): readonly Celebration[] =>
  rows.map((row, index) =>
    row.group === rows[index - 1]?.group ? row : { ...row, heading: row.group },
  );

/** Loads the colleagues who have this event today or on a known later date. */
async function loadCelebrations(name: string) {
  const { todayEvents, upcomingEvents } = await run(fetchCelebrations, 1);
  // Ignores case, as the backend may send `Birthday` or `birthday`. The `name` argument must
  // therefore be in lower case.
  const isMatch = ({ event }: EventModel) => event.toLowerCase() === name;
  return {
    today: todayEvents.filter(isMatch),
    upcoming: upcomingEvents.filter((person) => isMatch(person) && hasEventDate(person)),
  };
}

/**
 * The stored `user_id` is in decoded form, so the person's id has to be decoded for the
 * comparison.
 */
const isColleague = ({ id }: EventModel) => decodeUserId(id) !== preferences().get('user_id');

const hasEventDate = ({ eventDate }: EventModel) => eventDate !== undefined;

/** Events without a date happen today. */
const nextEventDate = ({ eventDate = new Date() }: EventModel) => nextOccurrence(eventDate);

/**
 * The day in the current or next year, not the original one: on 30 December 2024, a birthday of
 * 1984-01-01 gives 2025-01-01.
 */
const celebrationDay = (person: EventModel) => isoDay(nextEventDate(person));

const upcomingDayLabel = (person: EventModel) => upcomingDayLabelFor(nextEventDate(person));

/**
 * Without a usable number of years, the text is a general one that names neither years nor
 * company. 0 and 1 take the singular, 2 and above the plural. The number only selects the text,
 * which shows `completedYears` as it was received.
 */
function yearsText({ completedYears }: EventModel, company: string): string {
  const years = toInteger(completedYears);
  if (years === undefined) return text('work_anniversary_list_subtitle');
  const isSingular = years < 2;
  return text(
    isSingular ? 'work_anniversary_list_title_singular' : 'work_anniversary_list_title',
    completedYears,
    company,
  );
}

/**
 * Splitting at a double space yields an empty word, which the filter removes: `ACME  corp` becomes
 * `Acme Corp`.
 */
const titleCaseWords = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map(([first = '', ...rest]) => first.toUpperCase() + rest.join('').toLowerCase())
    .join(' ');
