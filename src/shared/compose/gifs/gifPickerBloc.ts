import { run } from '#/core/operations/run';
import { PaginationHelper } from '#/core/paging/paginationHelper';
import { text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { fetchGifs } from '#/models/media/operations';
import type { GifInfo } from '#/models/media/records';

export class GifState extends record('GifState', {
  /** What the shown GIFs were found by. */
  searchText: text(),
}) {}

export class GifPageInitiated extends record('GifPageInitiated', {}) {}
export class GifSearchEvent extends record('GifSearchEvent', { text: text() }) {}

/** Two of them side by side. */
type GifRow = readonly GifInfo[];

const PER_ROW = 2;

/** Finds the GIFs that the company offers. */
export class GifPickerBloc extends BaseFeatureBloc<GifState, GifPageInitiated | GifSearchEvent> {
  readonly rows = new PaginationHelper<GifRow, string>(
    async ({ offset, ...request }) =>
      rowsOf(await run(fetchGifs, { ...request, offset: offset * PER_ROW })),
    { idOf: (row) => row.map(({ url }) => url).join(' ') },
  );

  constructor() {
    super(new GifState());
    this.on(GifPageInitiated, () => this.rows.refresh(''));
    this.on(GifSearchEvent, (event) => {
      // One or two letters find nearly everything.
      if (event.text.length <= 2 || event.text === this.state.searchText) return;
      this.emit({ searchText: event.text });
      return this.rows.refresh(event.text);
    });
  }
}

function rowsOf(gifs: readonly GifInfo[]): GifRow[] {
  const count = Math.ceil(gifs.length / PER_ROW);
  return Array.from({ length: count }, (_, row) => gifs.slice(row * PER_ROW, (row + 1) * PER_ROW));
}
