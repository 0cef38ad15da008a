/*
 * Computes suggestions for a person from thanks, birthdays, unspent points and monthly totals.
 * Four helpers each return dated items; createRecommendations then drops those dated in the
 * future, sorts the rest newest first and adds each id to its link. A helper can therefore
 * announce something early by giving it a later date, and it appears once that time has come.
 */
import type { Company } from '../company';
import { monthStarts } from '../month-starts';
import { listOccasions } from '../people/occasions';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { pointsLedger } from '../points';
import { posts } from '../posts/posts';
import type { Recommendation } from './notice';
import { companySenderId } from './notices';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
const RECOGNIZE_PATH = 'home/appreciate-feed';

/**
 * Returns suggestions for what a person could do next. All of them have different times, because
 * the app loads the next page from the time of the last item.
 */
export const createRecommendations = (company: Company, person: Person): Recommendation[] =>
  [
    ...unthankedTeamMembers(company, person),
    ...upcomingBirthdays(company, person),
    ...unspentPoints(company, person),
    ...monthlyReviews(company, person),
  ]
    .filter(({ at }) => at <= new Date())
    .sort((a, b) => b.at.getTime() - a.at.getTime())
    .map((advice) => ({ ...advice, link: addIdToLink(advice) }));

/** Adds the id to the link, so that the backend can see which recommendation was opened. */
const addIdToLink = ({ id, link }: Recommendation) =>
  `${link}${link.includes('?') ? '&' : '?'}advice=${encodeURIComponent(id)}`;

/** Recommends thanking team members who haven't been thanked for two weeks. */
function unthankedTeamMembers(company: Company, lead: Person): Recommendation[] {
  // The search below takes the first match as the latest thanks, so it relies on the posts being
  // ordered newest first.
  const thanks = posts(company).all.filter((post) => post.kind === 'appreciate');
  return people(company)
    .reportsOf(lead)
    .map(({ id, firstName, joined }) => {
      // Somebody who was never thanked is counted from the day they joined.
      const lastThankedAt = thanks.find((post) => post.people.includes(id))?.writtenAt ?? joined;
      // The suggestion is due 14 days after the last thanks, but is dated no earlier than 25 days
      // before the founding date. Thanks 60 days before that date would give 46 days before it, so
      // the limit of 25 applies. Adding the id as milliseconds keeps the times of team members
      // apart when the limit gives them the same date.
      const date = new Date(
        Math.max(lastThankedAt.getTime() + 14 * DAY_MS, company.founded.getTime() - 25 * DAY_MS) +
          id,
      );
      return {
        id: `thank-${id}`,
        at: date,
        category: 'recognition',
        title: `When did somebody last thank ${firstName}?`,
        body: `It has been more than two weeks. You will know best what ${firstName} has done since.`,
        link: RECOGNIZE_PATH,
        action: `Recognise ${firstName}`,
        senderId: id,
      };
    });
}

/** Recommends congratulating close colleagues on their birthdays in the next week. */
function upcomingBirthdays(company: Company, person: Person): Recommendation[] {
  const employees = people(company);
  // The filter below compares objects, not ids, so the occasions must hold the same Person objects
  // as these lists.
  const closeColleagues = [
    ...employees.reportsOf(person),
    ...employees.peersOf(person),
    employees.managerOf(person),
  ];
  // Eight days are subtracted from the birthday so that the suggestion is already visible: a
  // birthday three days ahead is dated five days back. The id in milliseconds separates people who
  // share a birthday.
  return listOccasions(company, 'born', 8)
    .filter((occasion) => closeColleagues.includes(occasion.person))
    .map(({ person: { id, firstName }, date }) => ({
      id: `birthday-${id}`,
      at: new Date(date.getTime() - 8 * DAY_MS - id),
      category: 'company',
      title: `${firstName} has a birthday soon`,
      body: 'A few words from you will mean more than another cake.',
      link: `home/dashboard?profileView=${encodeURIComponent(btoa(String(id)))}`,
      action: 'See profile',
      senderId: id,
    }));
}

function unspentPoints(company: Company, person: Person): Recommendation[] {
  const points = pointsLedger(company).balance(person, 'toGive');
  const { founded } = company;
  // The date depends on the founding month, not on today, so the id and its marks stay the same
  // however the balance changes.
  const date = new Date(founded.getFullYear(), founded.getMonth(), 1);
  // Exactly 100 points are enough for a suggestion.
  if (points < 100) return [];
  return [
    {
      id: `give-${date.toISOString()}`,
      at: date,
      category: 'recognition',
      title: `You have ${points.toLocaleString('en')} points to give`,
      body: 'Who has made your work easier this month?',
      link: RECOGNIZE_PATH,
      action: 'Recognise',
      senderId: companySenderId(company),
    },
  ];
}

/** Recommends the summary of each of the last months. */
const monthlyReviews = (company: Company, { joined }: Person): Recommendation[] =>
  monthStarts(company, 3)
    .filter((month) => joined < month)
    .map((month) => {
      // For January, the month becomes -1, which Date turns into December of the year before.
      const previousMonth = new Date(month.getFullYear(), month.getMonth() - 1, 1);
      // The start is included and the end excluded, so a post at midnight between two months
      // counts once.
      const thanks = posts(company).all.filter(
        ({ kind, writtenAt }) =>
          kind === 'appreciate' && writtenAt >= previousMonth && writtenAt < month,
      );
      // getMonth counts from 0, hence the 1 added: December 2024 gives "month-2024-12".
      return {
        id: `month-${previousMonth.getFullYear()}-${previousMonth.getMonth() + 1}`,
        at: new Date(month.getTime() + 9 * HOUR_MS),
        category: 'company',
        title: `${previousMonth.toLocaleString('en', { month: 'long' })} in numbers`,
        body: `We have thanked each other ${thanks.length} times. See who led the way.`,
        link: 'home/leaderboard',
        action: 'Open the leaderboard',
        senderId: companySenderId(company),
      };
    });
