/*
 * Lists either the user's own groups or the others, as the route demands, with a search field on
 * top. Unlike a page with tabs it needs just one list, which is always ready. Choosing a card
 * closes the page with that group's id instead of opening a feed.
 */
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { SearchAppBar } from '#/views/frame/SearchAppBar';
import { GroupGrid } from './GroupGrid';
import { useGroups } from './useGroups';

/** Lets the user select a group for the home tab. The result is its id. */
export function GroupsSeeAllPage({ isMyGroup, close }: PageProps<'seeAllGroup'>) {
  const search = useSearchText();
  const filter = { joined: isMyGroup, searchTerm: search.term };
  const groups = useGroups(filter);
  const title = text(isMyGroup ? 'my_group' : 'other_group');
  return (
    <AppScaffold
      background="canvas"
      topBar={<SearchAppBar title={title} hint={text('search_group')} search={search} />}
      onRefresh={() => groups.refetch()}
    >
      <GroupGrid groups={groups} filter={filter} onChosen={({ groupId }) => close(groupId)} />
    </AppScaffold>
  );
}
