import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { fetchGifs } from '#/models/media/operations';

/** Loads the GIFs that match the search, or all GIFs. */
export function useGifs() {
  const search = useSearchText(3);
  const [searched, setSearched] = useState('');
  // Keep the results when the field is cleared.
  if (search.term && search.term !== searched) setSearched(search.term);
  const gifs = usePagedQuery(fetchGifs, searched, { idOf: ({ url }) => url });
  return { gifs, search };
}
