export type PostKind =
  | 'post'
  | 'appreciate'
  | 'awards'
  | 'poll'
  | 'quiz'
  | 'leaderboard'
  | 'today_birthday'
  | 'today_work_anniversary'
  | 'new_joinee_v2';

export interface Attachment {
  readonly name: string;
  /** Under the media store, or a full address. */
  readonly source: string;
  readonly type: string;
}

export interface LinkPreview {
  readonly title: string;
  readonly description: string;
  readonly picture: string;
  readonly url: string;
}

export interface Poll {
  readonly id: string;
  readonly question: string;
  readonly options: readonly string[];
  readonly endsAt: Date;
  /** Who chose which option, by its position. */
  readonly votes: Map<number, number>;
}

export interface Comment {
  readonly id: string;
  readonly authorId: number;
  readonly writtenAt: Date;
  message: string;
  readonly attachments: readonly Attachment[];
  readonly claps: Set<number>;
}

export interface Post {
  readonly id: string;
  readonly kind: PostKind;
  readonly groupId: string;
  readonly authorId: number;
  readonly writtenAt: Date;
  message: string;
  /** Those who are thanked, awarded, celebrated or mentioned. */
  readonly people: readonly number[];
  attachments: readonly Attachment[];
  link?: LinkPreview;
  /** The picture made for an award, a thank-you or a celebration, under the media store. */
  readonly artwork?: string;
  readonly coreValueId?: string;
  /** What each of the people got with it. */
  readonly points?: number;
  /** Of a work anniversary. */
  readonly years?: number;
  readonly poll?: Poll;
  isPinned: boolean;
  readonly claps: Set<number>;
  readonly comments: Comment[];
  readonly reportedBy: Set<number>;
}
