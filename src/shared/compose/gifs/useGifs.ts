import { useState } from 'react';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { fetchGifs } from '#/models/media/operations';

export function useGifs() {
  const search = useSearchText(3);
  const [lastTerm, setLastTerm] = useState('');
  const gifs = usePagedQuery(fetchGifs, lastTerm, { idOf: ({ url }) => url });
  // Keep the results, if there are any, when the field is cleared.
  if (search.term !== lastTerm && (search.term || gifs.items.length === 0))
    setLastTerm(search.term);
  return { gifs, search };
}
