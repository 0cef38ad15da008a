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

/** The author id of automatic posts, such as celebrations and leaderboards. */
export const COMPANY_AUTHOR_ID = 0;

export interface Attachment {
  readonly name: string;
  /** A path below the backend's base URL, such as "media/download/logo.svg", or a full URL. */
  readonly source: string;
  readonly type: string;
}

export interface LinkPreview {
  readonly title: string;
  readonly description: string;
  /** The image of the linked page. It has the same format as the `source` of an attachment, or is empty. */
  readonly picture: string;
  readonly url: string;
  readonly type: string;
}

interface PollOption {
  readonly id: string;
  readonly text: string;
  /** The image of the option. It has the same format as the `source` of an attachment, or is empty. */
  readonly picture: string;
}

export interface Poll {
  readonly id: string;
  readonly question: string;
  readonly options: readonly PollOption[];
  readonly endsAt: Date;
  /** The id of the selected option, by person id. */
  readonly votes: Map<number, string>;
}

/** The common fields of posts and comments. */
export interface Message {
  readonly id: string;
  readonly authorId: number;
  readonly writtenAt: Date;
  editedAt?: Date;
  /** The text in the stored rich-text format. */
  message: string;
  /** Ids of the people who are thanked, awarded, celebrated or mentioned. */
  people: readonly number[];
  attachments: readonly Attachment[];
  link?: LinkPreview;
  readonly claps: Set<number>;
}

export interface Comment extends Message {}

export interface Post extends Message {
  readonly kind: PostKind;
  readonly groupId: string;
  readonly coreValueId?: string;
  /** The points that each of the people received. */
  readonly points?: number;
  readonly poll?: Poll;
  isPinned: boolean;
  /** The comments, newest first. */
  comments: readonly Comment[];
  readonly reportedBy: Set<number>;
}

export type PostWithPoll = Post & Required<Pick<Post, 'poll'>>;
