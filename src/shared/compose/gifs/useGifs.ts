import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { fetchGifs } from '#/models/media/operations';

/** The GIFs that the company offers, all of them, or those that match the search. */
export function useGifs() {
  const search = useSearchText(3);
  const [searched, setSearched] = useState('');
  // What was found stays when the field is emptied.
  if (search.term && search.term !== searched) setSearched(search.term);
  const gifs = usePagedQuery(fetchGifs, searched, { idOf: ({ url }) => url });
  return { gifs, search };
}
