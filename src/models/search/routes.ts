import { string } from '#/core/records/fields';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';

/** Something that a search is narrowed to, such as a colleague or a group. */
export interface SearchChoice {
  readonly id: string;
  /** Blank where only the id is known. */
  readonly name: string;
  /** The address of a colleague, who may share their name with others. */
  readonly email?: string;
  /** As the colleague or the group carries it. */
  readonly picture: string;
}

/** Whose posts to search, which groups', how old ones, and which files. An empty list means all. */
export interface SearchFilter {
  readonly people: readonly SearchChoice[];
  readonly groups: readonly SearchChoice[];
  readonly date: readonly SearchChoice[];
  readonly type: readonly SearchChoice[];
}

/** What people have to do with a post that is found through them: they wrote it, or it names them. */
export type Relation = 'posted' | 'tagged';

export interface FeedSearch extends SearchFilter {
  readonly text: string;
  /** Set where people are looked for instead of a text. */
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
