import type { RequestedByYouModel } from '#/models/budgets/records';
import { relativeTimeText } from '#/views/format/ages';
import { useClock } from '#/views/format/clock';
import { PersonLine } from '../PersonLine';

/** Who asks for points, and since when. */
export function RequesterRow({ request }: { readonly request: RequestedByYouModel }) {
  const { requesterName: requester, dateCreated } = request;
  return (
    <PersonLine picture={requester.dpImage} name={requester.name} email={requester.email}>
      {useClock(() => relativeTimeText(dateCreated))}
    </PersonLine>
  );
}
