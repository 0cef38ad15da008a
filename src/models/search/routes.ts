import { string } from '#/core/records/fields';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';

/** A value of a search filter, such as a colleague or a group. */
export interface SearchChoice {
  readonly id: string;
  /** Empty if only the id is known. */
  readonly name: string;
  /** The email address of a colleague. It distinguishes people with the same name. */
  readonly email?: string;
  /** The photo of the colleague or the icon of the group, as in their records. */
  readonly picture: string;
}

/** The people, groups, dates and file types to which a search is limited. An empty list doesn't limit it. */
export interface SearchFilter {
  readonly people: readonly SearchChoice[];
  readonly groups: readonly SearchChoice[];
  readonly date: readonly SearchChoice[];
  readonly type: readonly SearchChoice[];
}

/** Whether the selected people have written the posts, or are mentioned in them. */
export type Relation = 'posted' | 'tagged';

export interface FeedSearch extends SearchFilter {
  readonly text: string;
  /**
   * Whether the people are the authors of the posts or mentioned in them. Only set if the user
   * searches for a person instead of a text.
   */
  readonly by?: Relation;
}

export type HitKind = 'messages' | 'attachments';

const filter = { search: requiredRecord<FeedSearch>(), ...closesWith<SearchFilter>() };

export const searchRoutes = {
  searchScreen: { groupId: string() },
  searchFilterScreen: filter,
  searchFilterAttachmentScreen: filter,
  searchResultScreen: { kind: requiredRecord<HitKind>(), search: requiredRecord<FeedSearch>() },
};
