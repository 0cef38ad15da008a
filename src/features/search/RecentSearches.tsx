/*
 * Lists earlier searches that contain the text typed so far, or all of them if there is none. The
 * query is loaded once without the filter, and the filtering happens here on each render.
 */
import { search, timeOutline } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { fetchRecentSearches } from '#/models/search/operations';
import { Icon } from '#/views/art/Icon';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { SearchHeading } from './SearchHeading';

interface RecentSearchesProps {
  readonly filterText: string;
  readonly onText: (text: string) => void;
}

export function RecentSearches({ filterText, onText }: RecentSearchesProps) {
  const recentSearches = useQuery(fetchRecentSearches, undefined);
  const term = filterText.trim().toLowerCase();
  // Trimming before the set is built merges entries such as "soup " and "soup" into one row. The
  // text is also the React key below, so it must be unique.
  const searches =
    recentSearches.value &&
    new Set(recentSearches.value.map(({ serachText }) => serachText.trim()));
  const matchingSearches =
    searches && [...searches].filter((text) => text !== '' && text.toLowerCase().includes(term));
  // While the user types, the heading disappears too if nothing matches or nothing is loaded yet.
  // Without a term, the query view stays and can show its loading state.
  if (term && !matchingSearches?.length) return null;
  return (
    <>
      <SearchHeading icon={search} title="recent_searches" />
      <QueryView
        query={{ ...recentSearches, value: matchingSearches }}
        loading={<LoadingPlaceholderList tile="bars" count={3} />}
      >
        {(visibleSearches) =>
          visibleSearches.map((text) => (
            <SheetOptionRow
              key={text}
              icon={<Icon icon={timeOutline} />}
              label={text}
              onPress={() => onText(text)}
            />
          ))
        }
      </QueryView>
    </>
  );
}
