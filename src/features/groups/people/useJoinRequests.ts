import { useState } from 'react';
import { submitWithGuard } from '#/core/outbox/runSubmission';
import { useGuard } from '#/core/state/useGuard';
import { useIsOpen } from '#/core/state/useIsOpen';
import { useQuery } from '#/core/state/useQuery';
import { groupUpdates } from '#/models/groups/groupUpdates';
import { appNavigator } from '#/navigation/appNavigator';
import { type JoinRequest, updateRequests } from './joinRequests';
import {
  type DecisionResult,
  fetchJoinRequests,
  type JoinAction,
  joinRequestDecision,
} from './submissions';

type Requests = readonly JoinRequest[];

/** Loads the requests to join a group, and sends the user's decisions. */
export function useJoinRequests(groupId: string) {
  // Every decision publishes this update, even a rejected one.
  const query = useQuery(fetchJoinRequests, groupId, { invalidatedBy: groupUpdates });
  const [requests, setRequests] = useState<Requests>([]);
  const [appliedResponse, setAppliedResponse] = useState<typeof query.value>();
  if (query.value && query.value !== appliedResponse) {
    setAppliedResponse(query.value);
    setRequests(updateRequests(requests, query.value));
  }
  const change = (userId: number, changes: Partial<JoinRequest>) =>
    setRequests((current) =>
      current.map((request) =>
        request.person.id === userId ? { ...request, ...changes } : request,
      ),
    );

  const guard = useGuard();
  const isOpen = useIsOpen();
  /** Sends a decision from the page, because the list unmounts rows that are far off the screen. */
  async function decide({ person, pendingAction }: JoinRequest, action: JoinAction): Promise<void> {
    if (pendingAction) return;
    const { id: userId, name } = person;
    const onSuccess = ({ message, answer }: DecisionResult) => {
      appNavigator().showToast(message);
      change(userId, { answer });
    };
    const options = {
      isUserWaiting: true,
      onStart: () => change(userId, { pendingAction: action }),
      onComplete: () => change(userId, { pendingAction: undefined }),
    };
    const input = { groupId, userId, name, action };
    await submitWithGuard(guard, joinRequestDecision, input, onSuccess, options, isOpen);
  }

  /** Removes the answered requests, and refetches the others. After the response, the rows must not move. */
  function refresh(): Promise<void> {
    setRequests((current) => current.filter(({ answer }) => !answer));
    return query.reload();
  }
  return { query, requests, decide, refresh };
}
