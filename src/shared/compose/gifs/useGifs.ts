import { useState } from 'react';
import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { fetchGifs } from '#/models/media/operations';
import type { GifInfo } from '#/models/media/records';

/** Two of them side by side. */
type GifRow = readonly GifInfo[];

const PER_ROW = 2;

interface Gifs {
  readonly rows: PaginationHelper<GifRow, string>;
  readonly search: (text: string) => void;
}

/** The GIFs that the company offers, all of them, or those that match the search. */
export function useGifs(): Gifs {
  const [searched, setSearched] = useState('');
  const idOf = (row: GifRow) => row.map(({ url }) => url).join(' ');
  const rows = usePagedQuery(loadRows, searched, { idOf });
  const search = (text: string) => {
    // One or two letters find nearly everything.
    if (text.length > 2) setSearched(text);
  };
  return { rows, search };
}

async function loadRows({ offset, ...request }: PageRequest<string>): Promise<readonly GifRow[]> {
  const gifs = await run(fetchGifs, { ...request, offset: offset * PER_ROW });
  const count = Math.ceil(gifs.length / PER_ROW);
  return Array.from({ length: count }, (_, row) => gifs.slice(row * PER_ROW, (row + 1) * PER_ROW));
}
