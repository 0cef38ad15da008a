/** Everybody is in the default group. Anybody may join an open one; a closed one is asked first. */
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
  /** Below the service's address, or a full address; empty for none. */
  icon: string;
  /** Whether people outside a closed group may read its posts. */
  isVisible: boolean;
  isArchived: boolean;
  rights: { readonly admins: Rights; readonly members: Rights };
  /** By id of the person. */
  readonly admins: Set<number>;
  readonly members: Set<number>;
  readonly joinRequests: Set<number>;
  /** When people last looked at its posts. */
  readonly visits: Map<number, Date>;
}

export const fullRights = {
  admins: { canPost: true, canComment: true },
  members: { canPost: true, canComment: true },
} as const;
