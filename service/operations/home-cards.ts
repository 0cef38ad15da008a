/*
 * Builds the content of the home page: its configuration, celebrations, urgent tasks,
 * recommendations and survey invitations. The configuration lists cards, each naming the operation
 * that the app calls next to fill it. The other handlers collect records from the company's
 * people, notices, notifications and surveys and turn them into reply models. Celebrations of
 * every kind pass through toCelebration, which also links the matching post, and toSender supplies
 * the name and picture shown beside recommendations and surveys.
 */
import {
  CelebrationEvent,
  EventCelebrationResponse,
  GetHomeConfigResponse,
  HighPriority,
  HighPriorityResponse,
  HomeScreenItem,
  Recommendation,
  RecommendationResponse,
  SenderDetailsResponse,
  SurveyInvite,
  SurveyInvitesResponse,
} from '#/models/home/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { encodeId } from '../api/people';
import { getNumber, getPage, getText } from '../api/variables';
import { companySenderId, createNotices } from '../company/notifications/notices';
import { notifications } from '../company/notifications/notifications';
import { listNewJoiners, listOccasions } from '../company/people/occasions';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import type { PostKind } from '../company/posts/post';
import { posts } from '../company/posts/posts';
import { surveys } from '../company/surveys/surveys';

/** The cards of the home page, each with the operation that loads its content. */
const homeCards = [
  ['high_priority_items', 'Waiting for you', 'home_mobile.query.get_high_priority_items'],
  ['survey_invites', 'Surveys', 'home_mobile.query.get_survey_invites'],
] as const;

export const operations: OperationTable = {
  'home_mobile.query.get_home_configuration': (_, { company, user }) =>
    createReply(GetHomeConfigResponse, {
      getConfiguration: {
        success: 1,
        welcomeMessage: `Good to see you, ${user.firstName}!`,
        customerSupportEmail: `help@${company.domain}`,
        homeScreenItems: homeCards.map(([label, value, query]) => {
          // The query has to match a key of an operation table, since the app sends it back as the
          // operation name. These variables carry no limit, so the survey card falls back to the
          // default of three.
          const paramsDict = { tag: 'home_mobile', query, variables: { type: '1' } };
          return createRecord(HomeScreenItem, { label, value, apisRequired: [{ paramsDict }] });
        }),
      },
    }),

  /** Returns all kinds of celebrations, whatever the variables say. The app filters them. */
  'home_mobile.query.getCelebrationsListEncoded': (_, context) => {
    const { company } = context;
    // Birthdays and work anniversaries share one list, so that the split into today and upcoming
    // is written once.
    const events = [
      ...listOccasions(company, 'born', 30).map((occasion) => {
        // The const assertion keeps kind as a literal type. Without it kind would widen to string
        // and no longer fit PostKind in toCelebration.
        return { ...occasion, event: 'Birthday', kind: 'today_birthday' } as const;
      }),
      ...listOccasions(company, 'joined', 30).map((occasion) => {
        return { ...occasion, event: 'Work Anniversary', kind: 'today_work_anniversary' } as const;
      }),
    ];
    // An event counts as today's once its date is not later than the current moment. Midnight this
    // morning qualifies and midnight tonight does not. A past date would qualify too, so this
    // relies on listOccasions returning none.
    const isToday = ({ date }: { date: Date }) => date <= new Date();
    return createReply(EventCelebrationResponse, {
      getCelebrationsListEncoded: {
        success: '1',
        todayEvents: events.filter(isToday).map((each) => toCelebration(each, context)),
        upcomingEvents: events
          .filter((each) => !isToday(each))
          .map((each) => toCelebration(each, context)),
        newJoiners: listNewJoiners(company).map((person) => {
          // The joining day serves as the event date, so toCelebration looks for a welcome post
          // written on that day. A newcomer has completed no years yet.
          const event = { person, date: person.joined, years: 0 };
          return toCelebration({ ...event, event: 'New Joinee', kind: 'new_joinee_v2' }, context);
        }),
      },
    });
  },

  'home_mobile.query.get_high_priority_items': (_, context) => {
    const { company, user, mediaUrl } = context;
    const urgent = createNotices(company, user).filter(({ isTask }) => isTask);
    // Each card repeats the total in homeCount: with three urgent notices, all three cards carry
    // 3.
    const highPriority = urgent.map(
      ({ category, title, body, at, senderId, link }) =>
        new HighPriority({
          type: category,
          title,
          subTitle: body,
          dateCreated: at,
          images: [mediaUrl(people(company).get(senderId).picture)],
          redirect: link,
          cardType: 1,
          homeCount: urgent.length,
        }),
    );
    return createReply(HighPriorityResponse, { fetchHighPriority: { success: 1, highPriority } });
  },

  'home_mobile.query.get_recommendations': (variables, context) => {
    const { company, user } = context;
    // The options are JSON text inside a variable. The default is an empty object, so a request
    // without them still parses.
    const options = JSON.parse(getText(variables, 'variablesData', '{}'));
    // Only a real true selects the dismissed recommendations. Anything else lists the current
    // ones.
    const areArchived = options.dismissed === true;
    const matches = notifications(company).recommendations(user, { areArchived });
    // Paging reads the parsed options, not the outer variables, because the app puts its paging
    // values inside the JSON text.
    const recommendations = getPage(matches, options).map(
      (advice) =>
        new Recommendation({
          title: advice.title,
          subTitle: advice.body,
          recommendationCta: advice.action,
          dateCreated: advice.at,
          redirect: advice.link,
          read: notifications(company).hasMark('read', user, advice) ? 1 : 0,
          notificationId: advice.id,
          senderDetails: toSender(advice.senderId, context),
        }),
    );
    return createReply(RecommendationResponse, {
      fetchRecommendations: { success: 1, recommendations },
    });
  },

  'home_mobile.query.get_survey_invites': (variables, context) => {
    const { company, user } = context;
    const limit = getNumber(variables, 'limit', 3);
    // Only the limit is handed to getPage, so other paging values in the request have no effect.
    const surveyInvites = getPage(surveys(company).openTo(user), { limit }).map(
      (survey) =>
        new SurveyInvite({
          surveyId: survey.id,
          surveyTitle: survey.name,
          subTitle: survey.description,
          dateCreated: survey.sentAt,
          read: notifications(company).hasMark('read', user, survey) ? '1' : '0',
          redirect: `home/take-survey/${survey.id}`,
          senderDetails: toSender(companySenderId(company), context),
        }),
    );
    return createReply(SurveyInvitesResponse, {
      fetchSurveyInvites: { success: 1, surveyInvites },
    });
  },
};

/**
 * The common shape of the three kinds of celebration. Occasions get their event and kind added
 * after listOccasions returns them, and new joiners are put together by hand.
 */
interface Celebration {
  readonly person: Person;
  /**
   * The day of the celebration itself, as toCelebration compares it with the day a post was
   * written.
   */
  readonly date: Date;
  /**
   * Fills both years and completedYears in the reply, as text.
   */
  readonly years: number;
  readonly event: string;
  /** The kind of the post that celebrates the event on its day. */
  readonly kind: PostKind;
}

function toCelebration(
  { person, date, years, event, kind }: Celebration,
  context: OperationContext,
) {
  const { company, mediaUrl } = context;
  // Backends send dates as midnight UTC, which is the day before in America.
  const eventDate = new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
  // Kind, person and day must all match. The kind separates a birthday from an anniversary on the
  // same day, and toDateString drops the time, so a post written at 09:15 matches an event dated
  // midnight. The first match wins. Without a post, as is usual for upcoming events, feedId and
  // groupId stay undefined.
  const post = posts(company).all.find(
    (post) =>
      post.kind === kind &&
      post.people.includes(person.id) &&
      post.writtenAt.toDateString() === date.toDateString(),
  );
  // The id is the encoded id of the person, not of the post, which is given separately as feedId.
  return new CelebrationEvent({
    id: encodeId(person),
    name: person.fullName,
    email: person.email,
    designation: person.designation,
    event,
    eventDate,
    profileImage: mediaUrl(person.picture),
    years: String(years),
    completedYears: String(years),
    appreciate: 1,
    feedId: post?.id,
    groupId: post?.groupId,
  });
}

/**
 * Takes the id of a person, so companySenderId also has to yield one that people can look up.
 */
function toSender(id: number, { company, mediaUrl }: OperationContext): SenderDetailsResponse {
  const { fullName, picture } = people(company).get(id);
  return new SenderDetailsResponse({ name: fullName, profilePic: mediaUrl(picture) });
}
