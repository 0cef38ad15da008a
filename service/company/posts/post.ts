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

/** The author of the company's own posts: celebrations and the leaders of the month. */
export const theCompany = 0;

export interface Attachment {
  readonly name: string;
  /** Below the service's address, such as "media/download/logo.svg", or a full address. */
  readonly source: string;
  readonly type: string;
}

export interface LinkPreview {
  readonly title: string;
  readonly description: string;
  /** As the source of an attachment; empty for none. */
  readonly picture: string;
  readonly url: string;
  readonly type: string;
}

interface PollOption {
  readonly id: string;
  readonly text: string;
  /** As the source of an attachment; empty for none. */
  readonly picture: string;
}

export interface Poll {
  readonly id: string;
  readonly question: string;
  readonly options: readonly PollOption[];
  readonly endsAt: Date;
  /** Who chose which option, by its id. */
  readonly votes: Map<number, string>;
}

/** What colleagues write, in posts and below them. */
export interface Writing {
  readonly id: string;
  readonly authorId: number;
  readonly writtenAt: Date;
  editedAt?: Date;
  /** Rich text in its stored form. */
  message: string;
  /** Those who are thanked, awarded, celebrated or mentioned. */
  people: readonly number[];
  attachments: readonly Attachment[];
  link?: LinkPreview;
  readonly claps: Set<number>;
}

export interface Comment extends Writing {}

export interface Post extends Writing {
  readonly kind: PostKind;
  readonly groupId: string;
  readonly coreValueId?: string;
  /** What each of the people got with it. */
  readonly points?: number;
  readonly poll?: Poll;
  isPinned: boolean;
  /** Newest first. */
  comments: readonly Comment[];
  readonly reportedBy: Set<number>;
}

export type WithPoll = Post & Required<Pick<Post, 'poll'>>;
