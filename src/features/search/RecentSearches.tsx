import { search, timeOutline } from 'ionicons/icons';
import { useQuery } from '#/core/state/useQuery';
import { fetchRecentSearches } from '#/models/search/operations';
import { Icon } from '#/views/art/Icon';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { SearchHeading } from './SearchHeading';

interface RecentSearchesProps {
  /** Shows only searches that contain this text. */
  readonly typed: string;
  readonly onText: (text: string) => void;
}

export function RecentSearches({ typed, onText }: RecentSearchesProps) {
  const recent = useQuery(fetchRecentSearches, undefined);
  const words = typed.trim().toLowerCase();
  const searches = recent.value && new Set(recent.value.map(({ serachText }) => serachText.trim()));
  const fitting =
    searches && [...searches].filter((text) => text !== '' && text.toLowerCase().includes(words));
  if (words && !fitting?.length) return null;
  return (
    <>
      <SearchHeading icon={search} title="recent_searches" />
      <QueryView
        query={{ ...recent, value: fitting }}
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
