import { useState } from 'react';
import { text } from '#/messages/text';
import type { FeedSearch, HitKind, SearchFilter } from '#/models/search/routes';
import { Tabs } from '#/views/small/Tabs';
import { AllHits } from './AllHits';
import { FilterButton } from './FilterButton';
import { HitsOverview } from './HitsOverview';
import styles from './SearchResults.module.css';

interface SearchResultsProps {
  readonly search: FeedSearch;
  readonly initialKind: HitKind;
  readonly onFilter: (filter: SearchFilter) => void;
}

export function SearchResults({ search, initialKind, onFilter }: SearchResultsProps) {
  const [kind, setKind] = useState(initialKind);
  const labels = { messages: text('tab_messages'), attachments: text('tab_attachments') };
  // The backend ignores the date and the file type when it counts hits. With such a filter, list all hits
  // without a total.
  const uncountedFilters = [...search.date, ...(kind === 'attachments' ? search.type : [])];
  const uncountedKey = uncountedFilters.map(({ id }) => id).join();
  return (
    <>
      <div className={styles.head}>
        <Tabs labels={labels} selected={kind} onSelect={setKind} fillsWidth />
        <FilterButton kind={kind} search={search} onFilter={onFilter} />
      </div>
      {uncountedKey ? (
        <AllHits key={`${kind} ${uncountedKey}`} kind={kind} search={search} />
      ) : (
        <HitsOverview kind={kind} search={search} />
      )}
    </>
  );
}
