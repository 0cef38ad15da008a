/*
 * Explains why a list of groups is empty, depending on the list and the search.
 */
import { text } from '#/messages/text';
import { Teammates } from '#/views/art/Teammates';
import { NoItemsFound } from '#/views/list/listStates';
import { EmptyState } from '#/views/loading/EmptyState';

interface NoGroupsProps {
  readonly joined: boolean;
  readonly searchTerm: string;
}

export function NoGroups({ joined, searchTerm }: NoGroupsProps) {
  // Without a search term, the message about not being involved in a group would fit only the
  // user's own list.
  if (!joined && !searchTerm) return <NoItemsFound />;
  const message = searchTerm
    ? text('no_result_group_text', searchTerm)
    : text('not_involve_in_group');
  return <EmptyState picture={<Teammates />} title={text('no_result')} message={message} />;
}
