import type { GroupPendingUserListEntity } from '#/models/groups/records';
import type { JoinAction, RequestAnswer } from './submissions';

export interface JoinRequest {
  readonly person: GroupPendingUserListEntity;
  /** The decision that is being sent. */
  readonly pendingAction?: JoinAction | undefined;
  /** `undefined` until somebody has answered the request. */
  readonly answer?: RequestAnswer | undefined;
}

/**
 * Applies a response of the backend. Answered requests stay in the list, and new ones are added at its end.
 * Otherwise, the rows would move while the user is tapping them, and the wrong person would join.
 *
 * The response contains all pending requests, and its request was sent after the user's last decision. So a
 * missing request is answered, and an answered one that is in the response is new.
 */
export function updateRequests(
  requests: readonly JoinRequest[],
  people: readonly GroupPendingUserListEntity[],
): readonly JoinRequest[] {
  const pendingIds = new Set(people.map(({ id }) => id));
  const knownIds = new Set(requests.map(({ person }) => person.id));
  return [
    ...requests.map((request) => {
      const { person, answer = 'request_answered' } = request;
      return { ...request, answer: pendingIds.has(person.id) ? undefined : answer };
    }),
    ...people.filter(({ id }) => !knownIds.has(id)).map((person) => ({ person })),
  ];
}
