/*
 * Turns a user's choice on a post into an event for the page's bloc or into a newly opened page.
 * The table postOptions holds, for each choice, its label, its icon, an optional test for offering
 * it and the function that carries it out. The tests come from postRights and read the page's
 * FeedState, whereas the functions get the PostPage with its bloc and callbacks. The events added
 * here are handled in postHandlers.
 */
import {
  arrowRedoOutline,
  createOutline,
  flagOutline,
  linkOutline,
  logoLinkedin,
  trashOutline,
} from 'ionicons/icons';
import type { MessageKey } from '#/messages/table';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { FeedBloc } from '../feedBloc';
import {
  FeedGetDeletePost,
  FeedPostLinkedAuthentication,
  FeedPostReportAbuse,
  FeedSheetCopyLink,
} from '../feedEvents';
import type { FeedState } from '../feedState';
import { confirmDeletion } from './confirmDeletion';
import { mayDelete, mayEdit, mayForward, mayReport, mayShareOnLinkedin } from './postRights';
import { askForReason } from './ReportSheet';

/** The page on which a post shows, and what it does once the post has been edited or forwarded. */
export interface PostPage {
  readonly bloc: FeedBloc;
  readonly onEdited: (post: PostDetailsEntity) => void;
  readonly onForwarded: (post: PostDetailsEntity) => void;
}

export interface PostOption {
  readonly label: MessageKey;
  readonly icon: string;
  /**
   * Left out where a choice depends on no right, as with copy_link.
   */
  readonly isOffered?: (post: PostDetailsEntity, page: FeedState) => boolean;
  readonly choose: (post: PostDetailsEntity, page: PostPage) => unknown;
}

export const postOptions: Readonly<Record<'more' | 'share', readonly PostOption[]>> = {
  more: [
    { label: 'edit', icon: createOutline, isOffered: mayEdit, choose: edit },
    { label: 'delete', icon: trashOutline, isOffered: mayDelete, choose: askToDelete },
    { label: 'report_abuse', icon: flagOutline, isOffered: mayReport, choose: report },
  ],
  share: [
    {
      label: 'copy_link',
      icon: linkOutline,
      choose: ({ postId }, { bloc }) => bloc.add(new FeedSheetCopyLink({ postId })),
    },
    {
      label: 'shared_on_linkedin',
      icon: logoLinkedin,
      isOffered: mayShareOnLinkedin,
      choose: (postItem, { bloc }) => bloc.add(new FeedPostLinkedAuthentication({ postItem })),
    },
    {
      label: 'forward_to_other_group',
      icon: arrowRedoOutline,
      isOffered: mayForward,
      choose: forward,
    },
  ],
};

/**
 * Id and name fall back to the page's group separately: a groupId of two spaces is trimmed to an
 * empty string, so groupID from the state is used. onEdited runs only if the pushed page closes
 * with a truthy result, and it gets the post as it was before the edit.
 */
async function edit(post: PostDetailsEntity, { bloc, onEdited }: PostPage): Promise<void> {
  const { groupID, groupDetails } = bloc.state;
  const groupId = post.groupId.trim() || groupID;
  const groupName = post.groupDetails.groupName.trim() || groupDetails.groupName;
  const page = AppRouteInfo.editPost({ groupId, groupName, item: post });
  if (await appNavigator().push(page)) onEdited(post);
}

async function forward(item: PostDetailsEntity, { bloc, onForwarded }: PostPage): Promise<void> {
  const page = AppRouteInfo.forwardGroupScreen({ item, groupItem: bloc.state.groupDetails });
  if (await appNavigator().push(page)) onForwarded(item);
}

function askToDelete({ postId }: PostDetailsEntity, { bloc }: PostPage): void {
  // Handed over as a callback, so that opening the question alone adds no event.
  const remove = () => void bloc.add(new FeedGetDeletePost({ postId }));
  confirmDeletion('delete_post', 'do_you_want_delete_post', remove);
}

/**
 * A missing or empty reason ends this without an event. Of the page it needs just the bloc, so
 * callers that have no onEdited or onForwarded can use it too.
 */
export async function report(
  { postId }: PostDetailsEntity,
  { bloc }: Pick<PostPage, 'bloc'>,
): Promise<void> {
  const message = await askForReason();
  if (message) await bloc.add(new FeedPostReportAbuse({ postId, message }));
}
