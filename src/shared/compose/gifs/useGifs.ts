import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { fetchGifs } from '#/models/media/operations';

export function useGifs() {
  const search = useSearchText(3);
  const [lastTerm, setLastTerm] = useState('');
  // Keep the results when the field is cleared.
  if (search.term && search.term !== lastTerm) setLastTerm(search.term);
  const gifs = usePagedQuery(fetchGifs, lastTerm, { idOf: ({ url }) => url });
  return { gifs, search };
}
