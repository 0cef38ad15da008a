import { GroupListEntity } from '#/models/groups/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { HomeBloc } from './homeBloc';
import { InitOrChangeGroup } from './records';

export async function openGroupSwitcher(bloc: HomeBloc): Promise<void> {
  const onGroupSelected = (groupId: string) => void bloc.add(new InitOrChangeGroup({ groupId }));
  const onSeeAll = async (isMyGroup: boolean) => {
    const groupId = await appNavigator().popAndPush(AppRouteInfo.seeAllGroup({ isMyGroup }));
    if (groupId) onGroupSelected(groupId);
  };
  const { groupDetails } = bloc.state;
  const { memberCount, loggedInUserType: userType } = groupDetails;
  const groupListEntity = new GroupListEntity({
    ...groupDetails,
    userType,
    memberCount: String(memberCount),
  });
  const switchSheet = AppRouteInfo.groupSwitchSheet({ groupListEntity, onSeeAll, onGroupSelected });
  const groupId = await appNavigator().push(switchSheet);
  if (groupId !== undefined) onGroupSelected(groupId);
}
