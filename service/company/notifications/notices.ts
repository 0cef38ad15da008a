/*
 * Builds the list of notices a person sees from posts, comments, nominations, budget requests,
 * surveys, birthdays and the person's own arrival. Each source has a helper that narrows the
 * company's data to what concerns this person and maps it to notices; createNotices joins the
 * results and sorts them by time. Nothing is kept between calls, so the same event must give the
 * same id each time: the marks for read, archived and deleted notices refer to these ids, and a
 * changed id makes a notice count as new.
 */
import { isoDay } from '#/core/format/dates';
import { getDecision, getOpenStep, lastChangeDate } from '../awards/nomination';
import { nominations } from '../awards/nominations';
import { budgetRequests } from '../budgets/requests';
import type { Company } from '../company';
import { groups } from '../groups/groups';
import { findByPosition } from '../people/find-by-position';
import { listOccasions } from '../people/occasions';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { plainText } from '../plain-text';
import { listReadablePosts } from '../posts/posting';
import { surveys } from '../surveys/surveys';
import type { Notice } from './notice';

/**
 * Returns the notifications of a person. They are derived from the current state of the company at
 * each call, so they are never stored.
 */
export const createNotices = (company: Company, person: Person): Notice[] =>
  [
    ...postNotices(company, person),
    ...awardNotices(company, person),
    ...budgetNotices(company, person),
    ...surveyNotices(company, person),
    ...birthdayNotices(company, person),
    ...welcomeNotice(company, person),
  ].sort((a, b) => b.at.getTime() - a.at.getTime());

/**
 * A single post can yield several notices: one if it names the person, plus one for each relevant
 * comment. Posts that concern the person in neither way yield an empty array, which flatMap drops.
 */
function postNotices(company: Company, person: Person): Notice[] {
  const { id: personId } = person;
  const employees = people(company);
  return listReadablePosts(company, person).flatMap((post): Notice[] => {
    const { id, groupId, authorId, kind, writtenAt: date } = post;
    const link = `home/${groupId}/post/${id}`;
    // An unknown author gives no notice about the post itself, but its comments are still looked
    // at.
    const author = employees.find(authorId);
    // Authors who mention themselves get no notice about their own post.
    const isNamed = author && authorId !== personId && post.people.includes(personId);
    const isAward = kind === 'awards';
    // Zero or missing points leave out the last part: 50 points give "thanked you with 50 points",
    // none give just "thanked you".
    const action = isAward
      ? 'nominated you, and you won'
      : kind === 'post'
        ? 'mentioned you'
        : `thanked you${post.points ? ` with ${post.points} points` : ''}`;
    const namedNotices: Notice[] = isNamed
      ? [
          {
            id,
            at: date,
            category: isAward ? 'awards' : 'recognition',
            title: `${author.fullName} ${action}`,
            body: plainText(post.message),
            link,
            senderId: authorId,
          },
        ]
      : [];
    // The author hears of every comment by somebody else, other people only of comments that
    // mention them. A comment that mentions the author still gives one notice, worded as a comment
    // on their post.
    const isOwnPost = authorId === personId;
    const commentNotices = post.comments
      .filter((comment) => comment.authorId !== personId)
      .filter((comment) => isOwnPost || comment.people.includes(personId))
      .map((comment): Notice => {
        const commentAction = isOwnPost ? 'commented on your post' : 'mentioned you in a comment';
        // The comment's own id is used, so it can be marked separately from the post's notice. The
        // link extends that of the post.
        return {
          id: comment.id,
          at: comment.writtenAt,
          category: 'comments',
          title: `${employees.get(comment.authorId).fullName} ${commentAction}`,
          body: plainText(comment.message),
          link: `${link}/comment/${comment.id}`,
          senderId: comment.authorId,
        };
      });
    return [...namedNotices, ...commentNotices];
  });
}

/**
 * Serves two roles: approvers see nominations that wait for them, and nominators see the outcome
 * of theirs.
 */
function awardNotices(company: Company, person: Person): Notice[] {
  const employees = people(company);
  const namesOf = (ids: readonly number[]) =>
    ids.map((id) => employees.get(id).fullName).join(', ');
  // Without "as const", the category would widen to string and the spread objects would no longer
  // fit Notice.
  const linkTo = ({ id }: { id: string }) =>
    ({ category: 'awards', link: `home/appreciatelist/${id}` }) as const;

  // The number of steps is part of the id: a nomination "n7" with two steps gives "n7-2". When the
  // number changes, the notice has a new id, and marks set on the old one no longer hide it.
  const pendingNotices = nominations(company)
    .awaitingApprovalBy(person)
    .map((nomination) => ({
      ...linkTo(nomination),
      id: `${nomination.id}-${nomination.steps.length}`,
      at: getOpenStep(nomination)?.reachedAt ?? nomination.createdAt,
      title: `${nomination.award.name}: a nomination waits for you`,
      body: `For ${namesOf(nomination.nomineeIds)}: ${nomination.citation}`,
      senderId: nomination.nominatorId,
      isTask: true,
    }));
  // A nomination counts as decided once no step is open. The last step supplies the message and
  // the sender; an empty message falls back to the award and the nominees, and a nomination
  // without steps names the nominator as sender.
  const decidedNotices = nominations(company)
    .nominatedBy(person)
    .filter((nomination) => !getOpenStep(nomination))
    .map((nomination) => ({
      ...linkTo(nomination),
      id: `${nomination.id}-${getDecision(nomination)}`,
      at: lastChangeDate(nomination),
      title: `Your nomination was ${getDecision(nomination)}`,
      body:
        nomination.steps.at(-1)?.message ||
        `${nomination.award.name}, for ${namesOf(nomination.nomineeIds)}`,
      senderId: nomination.steps.at(-1)?.approverId ?? nomination.nominatorId,
    }));
  return [...pendingNotices, ...decidedNotices];
}

/**
 * Here too there are two roles: the person asked gets a task, and the person who asked gets the
 * answer. The different id prefixes keep both notices apart, although they stem from the same
 * request.
 */
function budgetNotices(company: Company, person: Person): Notice[] {
  const nameOf = (id: number) => people(company).get(id).fullName;
  const pendingNotices = budgetRequests(company)
    .openRequestsTo(person)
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
  const requestNotices = budgetRequests(company)
    .answeredRequestsOf(person)
    .map(({ id, answer: { points, message, at }, ...request }): Notice => {
      // An answer of 0 points means a refusal. 200 points give "sent you 200 points".
      const action = points > 0 ? `sent you ${points} points` : 'declined your request for points';
      return {
        id: `budget-answer-${id}`,
        at,
        category: 'budgets',
        title: `${nameOf(request.askedId)} ${action}`,
        body: message || request.reason,
        link: `home/budget/${request.budgetId}`,
        senderId: request.askedId,
      };
    });
  return [...pendingNotices, ...requestNotices];
}

/**
 * A survey's notice exists only while openTo returns the survey for this person; afterwards it
 * vanishes without being deleted.
 */
const surveyNotices = (company: Company, person: Person) =>
  surveys(company)
    .openTo(person)
    .map(
      ({ id, name, description, sentAt: date }): Notice => ({
        id,
        at: date,
        category: 'surveys',
        title: `A survey for you: ${name}`,
        body: description,
        link: `home/take-survey/${id}`,
        senderId: companySenderId(company),
      }),
    );

/** Creates notifications for at most two birthdays, in the morning. */
const birthdayNotices = (company: Company, { id: personId }: Person) =>
  listOccasions(company, 'born', 1)
    .filter(({ person: { id } }) => id !== personId)
    .slice(0, 2)
    .map(({ person: { id, fullName }, date: at }): Notice => {
      // The day is part of the id, so deleting this year's notice doesn't hide next year's. The
      // link carries the person's id in Base64, such as "MTI=" for 12.
      const day = isoDay(at);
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

function welcomeNotice(company: Company, { id, firstName, joined: date }: Person): Notice[] {
  // The welcome disappears by itself 30 days after the person joined, measured against the real
  // clock.
  if (Date.now() - date.getTime() > 30 * 86_400_000) return [];
  return [
    {
      id: `welcome-${id}`,
      at: date,
      category: 'company',
      title: `Welcome to ${company.name}, ${firstName}!`,
      body: 'Say hello to everybody. A picture of your desk, your dog or your bike will do.',
      link: `home/${groups(company).companyGroup.id}`,
      senderId: companySenderId(company),
    },
  ];
}

/** Returns the sender of all notifications from the company: the head of the People and Culture department. */
export const companySenderId = (company: Company) =>
  findByPosition(company, 'Chief People Officer').id;
