import { useState } from 'react';
import { lettersIn } from '#/core/format/lettersIn';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { fetchGifs } from '#/models/media/operations';
import type { GifInfo } from '#/models/media/records';

interface Gifs {
  readonly gifs: PaginationHelper<GifInfo, string>;
  readonly search: (text: string) => void;
}

/** The GIFs that the company offers, all of them, or those that match the search. */
export function useGifs(): Gifs {
  const [searched, setSearched] = useState('');
  const gifs = usePagedQuery(fetchGifs, searched, { idOf: ({ url }) => url });
  const search = (text: string) => {
    // One or two letters find nearly everything.
    if (lettersIn(text) > 2) setSearched(text);
  };
  return { gifs, search };
}
