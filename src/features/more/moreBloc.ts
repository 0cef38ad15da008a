import { pagedList } from '#/core/paging/pagedList';
import { text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { fetchQuickLinkList } from '#/models/home/operations';

export class MoreState extends record('MoreState', {
  /** What the user is looking for. */
  searchText: text(),
}) {}

export class SeeAllQuickLinkListInitiated extends record('SeeAllQuickLinkListInitiated', {
  searchText: text(),
}) {}

/** The company's quick links, all of them or those that match a search. */
export class MoreBloc extends BaseFeatureBloc<MoreState> {
  readonly quickLinks = pagedList(fetchQuickLinkList, { idOf: ({ id, linkUrl }) => id || linkUrl });

  constructor() {
    super(new MoreState());
    this.on(SeeAllQuickLinkListInitiated, ({ searchText }) => {
      this.emit({ searchText });
      return this.quickLinks.refresh(searchText);
    });
  }
}
