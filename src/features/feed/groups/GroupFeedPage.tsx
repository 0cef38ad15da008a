/*
 * Shows the posts of one group behind a permission check. The outer component decides on access
 * alone, and the inner one creates the bloc, so nothing is loaded for a user who may not see
 * groups. The bloc then feeds both the app bar, with the group's name and picture, and the list
 * below it. Search and group information open with the same group id.
 */
import { useBloc } from '#/core/state/useBloc';
import { useMay } from '#/models/access/may';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { GroupPicture } from '#/views/media/GroupPicture';
import { NoPageAccessView } from '#/views/small/NoPageAccessView';
import { FeedPageRefresh } from '../feedEvents';
import { GroupPosts } from '../list/GroupPosts';
import { useGroupFeed } from '../list/useGroupFeed';

const close = () => void appNavigator().pop();

interface GroupFeedPageProps {
  readonly groupId: string;
}

/** The posts of one group, on a page of their own. */
export function GroupFeedPage({ groupId }: GroupFeedPageProps) {
  const hasAccess = useMay('groups');
  if (hasAccess) return <GroupFeed groupId={groupId} />;
  return (
    <AppScaffold topBar={<CommonAppBar title="" onBack={close} />}>
      <NoPageAccessView />
    </AppScaffold>
  );
}

function GroupFeed({ groupId }: GroupFeedPageProps) {
  const bloc = useGroupFeed(groupId);
  const { groupName, groupIcon } = useBloc(bloc, (state) => state.groupDetails);
  const showInfo = async () => {
    // The promise settles when the information page is popped. A truthy result closes this page as
    // well, while going back without one leaves it open.
    const hasChanged = await appNavigator().push(AppRouteInfo.groupInformationScreen({ groupId }));
    if (hasChanged) close();
  };
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={groupName}
          avatar={<GroupPicture groupIcon={groupIcon} size={32} />}
          onBack={close}
          onSearch={() => appNavigator().push(AppRouteInfo.searchScreen({ groupId }))}
          onGroupInfo={showInfo}
        />
      }
      background="canvas"
      onRefresh={() => bloc.add(new FeedPageRefresh())}
    >
      <GroupPosts bloc={bloc} />
    </AppScaffold>
  );
}
