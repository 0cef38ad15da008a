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
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { encodedIdOf } from '../api/people';
import { numberIn, pageOf, textIn } from '../api/variables';
import { hostOf, noticesFor } from '../company/notifications/notices';
import { notifications } from '../company/notifications/notifications';
import { newJoiners, occasions } from '../company/people/occasions';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import type { PostKind } from '../company/posts/post';
import { posts } from '../company/posts/posts';
import { surveys } from '../company/surveys/surveys';

/** The cards of the home page, each with the operation that loads its content. */
const cards = [
  ['high_priority_items', 'Waiting for you', 'home_mobile.query.get_high_priority_items'],
  ['survey_invites', 'Surveys', 'home_mobile.query.get_survey_invites'],
] as const;

export const operations: Operations = {
  'home_mobile.query.get_home_configuration': (_, { company, user }) =>
    answer(GetHomeConfigResponse, {
      getConfiguration: {
        success: 1,
        welcomeMessage: `Good to see you, ${user.firstName}!`,
        customerSupportEmail: `help@${company.domain}`,
        homeScreenItems: cards.map(([label, value, query]) => {
          const paramsDict = { tag: 'home_mobile', query, variables: { type: '1' } };
          return fill(HomeScreenItem, { label, value, apisRequired: [{ paramsDict }] });
        }),
      },
    }),

  /** Returns all kinds of celebrations, whatever the variables say. The app filters them. */
  'home_mobile.query.getCelebrationsListEncoded': (_, context) => {
    const { company } = context;
    const events = [
      ...occasions(company, 'born', 30).map((occasion) => {
        return { ...occasion, event: 'Birthday', kind: 'today_birthday' } as const;
      }),
      ...occasions(company, 'joined', 30).map((occasion) => {
        return { ...occasion, event: 'Work Anniversary', kind: 'today_work_anniversary' } as const;
      }),
    ];
    const isToday = ({ date }: { date: Date }) => date <= new Date();
    return answer(EventCelebrationResponse, {
      getCelebrationsListEncoded: {
        success: '1',
        todayEvents: events.filter(isToday).map((each) => celebrationOf(each, context)),
        upcomingEvents: events
          .filter((each) => !isToday(each))
          .map((each) => celebrationOf(each, context)),
        newJoiners: newJoiners(company).map((person) => {
          const event = { person, date: person.joined, years: 0 };
          return celebrationOf({ ...event, event: 'New Joinee', kind: 'new_joinee_v2' }, context);
        }),
      },
    });
  },

  'home_mobile.query.get_high_priority_items': (_, context) => {
    const { company, user, media } = context;
    const urgent = noticesFor(company, user).filter(({ isTask }) => isTask);
    const highPriority = urgent.map(
      ({ category, title, body, at, senderId, link }) =>
        new HighPriority({
          type: category,
          title,
          subTitle: body,
          dateCreated: at,
          images: [media(people(company).get(senderId).picture)],
          redirect: link,
          cardType: 1,
          homeCount: urgent.length,
        }),
    );
    return answer(HighPriorityResponse, { fetchHighPriority: { success: 1, highPriority } });
  },

  'home_mobile.query.get_recommendations': (variables, context) => {
    const { company, user } = context;
    const options = JSON.parse(textIn(variables, 'variablesData', '{}'));
    const areArchived = options.dismissed === true;
    const found = notifications(company).recommendations(user, { areArchived });
    const recommendations = pageOf(found, options).map(
      (advice) =>
        new Recommendation({
          title: advice.title,
          subTitle: advice.body,
          recommendationCta: advice.action,
          dateCreated: advice.at,
          redirect: advice.link,
          read: notifications(company).is('read', user, advice) ? 1 : 0,
          notificationId: advice.id,
          senderDetails: senderOf(advice.senderId, context),
        }),
    );
    return answer(RecommendationResponse, {
      fetchRecommendations: { success: 1, recommendations },
    });
  },

  'home_mobile.query.get_survey_invites': (variables, context) => {
    const { company, user } = context;
    const limit = numberIn(variables, 'limit', 3);
    const surveyInvites = pageOf(surveys(company).openTo(user), { limit }).map(
      (survey) =>
        new SurveyInvite({
          surveyId: survey.id,
          surveyTitle: survey.name,
          subTitle: survey.description,
          dateCreated: survey.sentAt,
          read: notifications(company).is('read', user, survey) ? '1' : '0',
          redirect: `home/take-survey/${survey.id}`,
          senderDetails: senderOf(hostOf(company), context),
        }),
    );
    return answer(SurveyInvitesResponse, { fetchSurveyInvites: { success: 1, surveyInvites } });
  },
};

interface Celebration {
  readonly person: Person;
  readonly date: Date;
  readonly years: number;
  readonly event: string;
  /** The kind of the post that celebrates the event on its day. */
  readonly kind: PostKind;
}

function celebrationOf({ person, date, years, event, kind }: Celebration, context: Context) {
  const { company, media } = context;
  // Backends send dates as midnight UTC, which is the day before in America.
  const eventDate = new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()));
  const post = posts(company).all.find(
    (each) =>
      each.kind === kind &&
      each.people.includes(person.id) &&
      each.writtenAt.toDateString() === date.toDateString(),
  );
  return new CelebrationEvent({
    id: encodedIdOf(person),
    name: person.fullName,
    email: person.email,
    designation: person.designation,
    event,
    eventDate,
    profileImage: media(person.picture),
    years: String(years),
    completedYears: String(years),
    appreciate: 1,
    feedId: post?.id,
    groupId: post?.groupId,
  });
}

function senderOf(id: number, { company, media }: Context): SenderDetailsResponse {
  const { fullName, picture } = people(company).get(id);
  return new SenderDetailsResponse({ name: fullName, profilePic: media(picture) });
}
