import type { Company } from '../company';
import { monthStarts } from '../months';
import { occasions } from '../people/occasions';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { ledger } from '../points';
import { posts } from '../posts/posts';
import type { Recommendation } from './notice';
import { hostOf } from './notices';

const hour = 3_600_000;
const day = 24 * hour;
const recognise = 'home/appreciate-feed';

/**
 * Returns suggestions for what a person could do next. All of them have different times, because
 * the app loads the next page from the time of the last item.
 */
export const recommendationsFor = (company: Company, person: Person): Recommendation[] =>
  [
    ...forgotten(company, person),
    ...celebrating(company, person),
    ...unspent(company, person),
    ...monthsPast(company, person),
  ]
    .filter(({ at }) => at <= new Date())
    .sort((a, b) => b.at.getTime() - a.at.getTime())
    .map((advice) => ({ ...advice, link: withId(advice) }));

/** Adds the id to the link, so that the backend can see which recommendation was opened. */
const withId = ({ id, link }: Recommendation) =>
  `${link}${link.includes('?') ? '&' : '?'}advice=${encodeURIComponent(id)}`;

/** Recommends thanking team members who haven't been thanked for two weeks. */
function forgotten(company: Company, lead: Person): Recommendation[] {
  const thanks = posts(company).all.filter((post) => post.kind === 'appreciate');
  return people(company)
    .reportsOf(lead)
    .map(({ id, firstName, joined }) => {
      const last = thanks.find((post) => post.people.includes(id))?.writtenAt ?? joined;
      const at = new Date(
        Math.max(last.getTime() + 14 * day, company.founded.getTime() - 25 * day) + id,
      );
      return {
        id: `thank-${id}`,
        at,
        category: 'recognition',
        title: `When did somebody last thank ${firstName}?`,
        body: `It has been more than two weeks. You will know best what ${firstName} has done since.`,
        link: recognise,
        action: `Recognise ${firstName}`,
        senderId: id,
      };
    });
}

/** Recommends congratulating close colleagues on their birthdays in the next week. */
function celebrating(company: Company, person: Person): Recommendation[] {
  const staff = people(company);
  const close = [...staff.reportsOf(person), ...staff.peersOf(person), staff.managerOf(person)];
  return occasions(company, 'born', 8)
    .filter((occasion) => close.includes(occasion.person))
    .map(({ person: { id, firstName }, date }) => ({
      id: `birthday-${id}`,
      at: new Date(date.getTime() - 8 * day - id),
      category: 'company',
      title: `${firstName} has a birthday soon`,
      body: 'A few words from you will mean more than another cake.',
      link: `home/dashboard?profileView=${encodeURIComponent(btoa(String(id)))}`,
      action: 'See profile',
      senderId: id,
    }));
}

function unspent(company: Company, person: Person): Recommendation[] {
  const points = ledger(company).balance(person, 'toGive');
  const { founded } = company;
  const at = new Date(founded.getFullYear(), founded.getMonth(), 1);
  if (points < 100) return [];
  return [
    {
      id: `give-${at.toISOString()}`,
      at,
      category: 'recognition',
      title: `You have ${points.toLocaleString('en')} points to give`,
      body: 'Who has made your work easier this month?',
      link: recognise,
      action: 'Recognise',
      senderId: hostOf(company),
    },
  ];
}

/** Recommends the summary of each of the last months. */
const monthsPast = (company: Company, { joined }: Person): Recommendation[] =>
  monthStarts(company, 3)
    .filter((month) => joined < month)
    .map((month) => {
      const from = new Date(month.getFullYear(), month.getMonth() - 1, 1);
      const thanks = posts(company).all.filter(
        ({ kind, writtenAt }) => kind === 'appreciate' && writtenAt >= from && writtenAt < month,
      );
      return {
        id: `month-${from.getFullYear()}-${from.getMonth() + 1}`,
        at: new Date(month.getTime() + 9 * hour),
        category: 'company',
        title: `${from.toLocaleString('en', { month: 'long' })} in numbers`,
        body: `We have thanked each other ${thanks.length} times. See who led the way.`,
        link: 'home/leaderboard',
        action: 'Open the leaderboard',
        senderId: hostOf(company),
      };
    });
