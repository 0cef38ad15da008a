import { dayText } from '#/core/format/dates';
import { changedAt, decisionOn, openStep } from '../awards/nomination';
import { nominations } from '../awards/nominations';
import { budgetRequests } from '../budgets/requests';
import type { Company } from '../company';
import { groups } from '../groups/groups';
import { occasions } from '../people/occasions';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { holderOf } from '../people/positions';
import { plainText } from '../plain-text';
import { readablePosts } from '../posts/posting';
import { surveys } from '../surveys/surveys';
import type { Notice } from './notice';

/**
 * Returns the notifications of a person. They are derived from the current state of the company at
 * each call, so they are never stored.
 */
export const noticesFor = (company: Company, person: Person): Notice[] =>
  [
    ...fromPosts(company, person),
    ...fromAwards(company, person),
    ...fromBudgets(company, person),
    ...fromSurveys(company, person),
    ...birthdays(company, person),
    ...welcome(company, person),
  ].sort((a, b) => b.at.getTime() - a.at.getTime());

function fromPosts(company: Company, person: Person): Notice[] {
  const { id: personId } = person;
  const staff = people(company);
  return readablePosts(company, person).flatMap((post): Notice[] => {
    const { id, groupId, authorId, kind, writtenAt: at } = post;
    const link = `home/${groupId}/post/${id}`;
    const author = staff.find(authorId);
    const isNamed = author && authorId !== personId && post.people.includes(personId);
    const isAward = kind === 'awards';
    const deed = isAward
      ? 'nominated you, and you won'
      : kind === 'post'
        ? 'mentioned you'
        : `thanked you${post.points ? ` with ${post.points} points` : ''}`;
    const named: Notice[] = isNamed
      ? [
          {
            id,
            at,
            category: isAward ? 'awards' : 'recognition',
            title: `${author.fullName} ${deed}`,
            body: plainText(post.message),
            link,
            senderId: authorId,
          },
        ]
      : [];
    if (authorId !== personId) return named;
    return post.comments
      .filter((comment) => comment.authorId !== personId)
      .map((comment) => ({
        id: comment.id,
        at: comment.writtenAt,
        category: 'comments',
        title: `${staff.get(comment.authorId).fullName} commented on your post`,
        body: plainText(comment.message),
        link: `${link}/comment/${comment.id}`,
        senderId: comment.authorId,
      }));
  });
}

function fromAwards(company: Company, person: Person): Notice[] {
  const staff = people(company);
  const namesOf = (ids: readonly number[]) => ids.map((id) => staff.get(id).fullName).join(', ');
  const about = ({ id }: { id: string }) =>
    ({ category: 'awards', link: `home/appreciatelist/${id}` }) as const;

  const waiting = nominations(company)
    .waitingFor(person)
    .map((nomination) => ({
      ...about(nomination),
      id: `${nomination.id}-${nomination.steps.length}`,
      at: openStep(nomination)?.reachedAt ?? nomination.createdAt,
      title: `${nomination.award.name}: a nomination waits for you`,
      body: `For ${namesOf(nomination.nomineeIds)}: ${nomination.citation}`,
      senderId: nomination.nominatorId,
      isTask: true,
    }));
  const decided = nominations(company)
    .by(person)
    .filter((nomination) => !openStep(nomination))
    .map((nomination) => ({
      ...about(nomination),
      id: `${nomination.id}-${decisionOn(nomination)}`,
      at: changedAt(nomination),
      title: `Your nomination was ${decisionOn(nomination)}`,
      body:
        nomination.steps.at(-1)?.message ||
        `${nomination.award.name}, for ${namesOf(nomination.nomineeIds)}`,
      senderId: nomination.steps.at(-1)?.approverId ?? nomination.nominatorId,
    }));
  return [...waiting, ...decided];
}

function fromBudgets(company: Company, person: Person): Notice[] {
  const nameOf = (id: number) => people(company).get(id).fullName;
  const waiting = budgetRequests(company)
    .openTo(person)
    .map(
      ({ id, at, reason, requesterId: senderId }): Notice => ({
        id: `budget-request-${id}`,
        at,
        category: 'budgets',
        title: `${nameOf(senderId)} asks for points`,
        body: reason,
        link: 'home/budget/pending-budget-request-list',
        senderId,
        isTask: true,
      }),
    );
  const answered = budgetRequests(company)
    .answeredFor(person)
    .map(({ id, answer: { points, message, at }, ...request }): Notice => {
      const deed = points > 0 ? `sent you ${points} points` : 'declined your request for points';
      return {
        id: `budget-answer-${id}`,
        at,
        category: 'budgets',
        title: `${nameOf(request.askedId)} ${deed}`,
        body: message || request.reason,
        link: `home/budget/${request.budgetId}`,
        senderId: request.askedId,
      };
    });
  return [...waiting, ...answered];
}

const fromSurveys = (company: Company, person: Person) =>
  surveys(company)
    .openTo(person)
    .map(
      ({ id, name, description, sentAt: at }): Notice => ({
        id,
        at,
        category: 'surveys',
        title: `A survey for you: ${name}`,
        body: description,
        link: `home/take-survey/${id}`,
        senderId: hostOf(company),
      }),
    );

/** Creates notifications for at most two birthdays, in the morning. */
const birthdays = (company: Company, { id: personId }: Person) =>
  occasions(company, 'born', 1)
    .filter(({ person: { id } }) => id !== personId)
    .slice(0, 2)
    .map(({ person: { id, fullName }, date: at }): Notice => {
      const day = dayText(at);
      return {
        id: `birthday-of-${id}-${day}`,
        at,
        category: 'company',
        title: `It is ${fullName}’s birthday today`,
        body: 'Send your wishes and make them feel special.',
        link: `home/wishboard/birthday/${day}/${btoa(String(id))}`,
        senderId: id,
      };
    });

function welcome(company: Company, { id, firstName, joined: at }: Person): Notice[] {
  if (Date.now() - at.getTime() > 30 * 86_400_000) return [];
  return [
    {
      id: `welcome-${id}`,
      at,
      category: 'company',
      title: `Welcome to ${company.name}, ${firstName}!`,
      body: 'Say hello to everybody. A picture of your desk, your dog or your bike will do.',
      link: `home/${groups(company).everyone.id}`,
      senderId: hostOf(company),
    },
  ];
}

/** Returns the sender of all notifications from the company: the head of the People and Culture department. */
export const hostOf = (company: Company) => holderOf(company, 'Chief People Officer').id;
