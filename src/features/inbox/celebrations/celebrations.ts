import { dayText } from '#/core/format/dates';
import { plainUserId } from '#/core/format/plainUserId';
import { run } from '#/core/operations/run';
import { inOnePage } from '#/core/paging/inOnePage';
import { preferences } from '#/core/preferences/preferences';
import { wholeNumber } from '#/core/records/conversions';
import { text } from '#/messages/text';
import { fetchCelebrations } from '#/models/home/operations';
import type { EventModel } from '#/models/home/records';
import { relativeTimeText } from '#/views/format/ages';
import { comingDayLabel, nextOccurrence } from './days';

/** A colleague to congratulate, as their row shows it. */
export interface Celebration {
  readonly person: EventModel;
  /** The type of the post that celebrates it. */
  readonly postType: string;
  /** What the row and those below it have in common. */
  readonly group: string;
  /** Set for the first row of each group. */
  readonly heading?: string;
  readonly words: string;
  /** The day whose wishes page it is. */
  readonly dateInfo: string;
}

export const birthdays = inOnePage(async () => {
  const { today, coming } = await celebrating('birthday');
  const row = (person: EventModel, group: string) => ({
    person,
    group,
    postType: 'today_birthday',
    words: text('birthday_list_subtitle'),
    dateInfo: dayOf(person),
  });
  return withHeadings([
    ...today.filter(isColleague).map((person) => row(person, text('birthdays_today'))),
    ...coming.filter(isColleague).map((person) => row(person, comingDay(person))),
  ]);
});

/** One's own anniversary stands among them. */
export const workAnniversaries = inOnePage(async () => {
  const { today, coming } = await celebrating('work anniversary');
  const company = preferences().get('companyName');
  const row = (person: EventModel, group: string, companyName: string) => ({
    person,
    group,
    postType: 'today_work_anniversary',
    words: yearsText(person, companyName),
    dateInfo: dayOf(person),
  });
  return withHeadings([
    ...today.map((person) => row(person, text('work_anniverasries_today'), company)),
    ...coming.map((person) => row(person, comingDay(person), titleCaseWords(company))),
  ]);
});

export const newHires = inOnePage(async () => {
  const { newJoiners } = await run(fetchCelebrations, 2);
  const others = newJoiners.filter(isColleague);
  // Whose day isn't known stands below no heading.
  const undated = others.filter((person) => !hasDay(person));
  return withHeadings(
    [...undated, ...others.filter(hasDay)].map((person) => ({
      person,
      postType: 'new_joinee_v2',
      group: relativeTimeText(person.eventDate),
      words: text('birthday_list_subtitle'),
      dateInfo: person.eventDate ? dayText(person.eventDate) : '',
    })),
  );
});

const withHeadings = (rows: readonly Celebration[]): readonly Celebration[] =>
  rows.map((row, place) =>
    row.group === rows[place - 1]?.group ? row : { ...row, heading: row.group },
  );

/** Who has such a day today, and who will have it on a day that is known. */
async function celebrating(name: string) {
  const { todayEvents, upcomingEvents } = await run(fetchCelebrations, 1);
  const isMeant = ({ event }: EventModel) => event.toLowerCase() === name;
  return {
    today: todayEvents.filter(isMeant),
    coming: upcomingEvents.filter((person) => isMeant(person) && hasDay(person)),
  };
}

const isColleague = ({ id }: EventModel) => plainUserId(id) !== preferences().get('user_id');

/** Someone on a day to come can only be congratulated when that is known. */
const hasDay = ({ eventDate }: EventModel) => eventDate !== undefined;

/** Who celebrates without a date does so today. */
const occasion = ({ eventDate = new Date() }: EventModel) => nextOccurrence(eventDate);

const dayOf = (person: EventModel) => dayText(occasion(person));

const comingDay = (person: EventModel) => comingDayLabel(occasion(person));

function yearsText({ completedYears }: EventModel, company: string): string {
  const years = wholeNumber(completedYears);
  if (years === undefined) return text('work_anniversary_list_subtitle');
  const one = years < 2;
  return text(
    one ? 'work_anniversary_list_title_singular' : 'work_anniversary_list_title',
    completedYears,
    company,
  );
}

const titleCaseWords = (words: string) =>
  words
    .split(' ')
    .filter(Boolean)
    .map(([first = '', ...rest]) => first.toUpperCase() + rest.join('').toLowerCase())
    .join(' ');
