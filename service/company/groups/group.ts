/**
 * All people belong to the default group. Anyone can join an open group. Admins of a closed group
 * approve each request.
 */
export type GroupType = 'default' | 'open' | 'closed';

export interface Rights {
  readonly canPost: boolean;
  readonly canComment: boolean;
}

export interface Group {
  readonly id: string;
  name: string;
  description: string;
  type: GroupType;
  /** The group's picture: a path below the backend's base URL, a full URL, or an empty string. */
  icon: string;
  /** Whether people outside a closed group can read its posts. */
  isVisible: boolean;
  isArchived: boolean;
  rights: { readonly admins: Rights; readonly members: Rights };
  readonly admins: Set<number>;
  readonly members: Set<number>;
  readonly joinRequests: Set<number>;
  /** The last time that each person opened the group, by person id. */
  readonly lastVisits: Map<number, Date>;
}

export const fullRights = {
  admins: { canPost: true, canComment: true },
  members: { canPost: true, canComment: true },
} as const;
