/*
 * Shows the author of a points request, with the picture, name, email address and age of the
 * request.
 */
import type { RequestedByYouModel } from '#/models/budgets/records';
import { PersonRow } from '#/shared/people/PersonRow';
import { useClock } from '#/views/format/clock';
import { relativeTimeText } from '#/views/format/relativeTime';

interface RequesterRowProps {
  readonly request: RequestedByYouModel;
  /**
   * RequestSheet leaves this out, as its row leads nowhere.
   */
  readonly onPress?: () => void;
}

export function RequesterRow({ request, onPress }: RequesterRowProps) {
  // The age is computed inside useClock, so it can advance while the row stays visible.
  const { requesterName: requester, dateCreated } = request;
  return (
    <PersonRow
      picture={requester.dpImage}
      name={requester.name}
      detail={requester.email}
      onPress={onPress}
    >
      {useClock(() => relativeTimeText(dateCreated))}
    </PersonRow>
  );
}
