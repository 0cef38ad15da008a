import { GroupListEntity } from '#/models/groups/records';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { RouteView } from '#/navigation/RouteView';
import type { HomeBloc } from './homeBloc';
import { InitOrChangeGroup } from './records';

/** Lets the user pick a group, from the sheet or from the full list that the sheet leads to. */
export async function switchGroup(bloc: HomeBloc): Promise<void> {
  const onGroupSelected = (groupId: string) => void bloc.add(new InitOrChangeGroup({ groupId }));
  const onSeeAll = async (isMyGroup: boolean) => {
    const groupId = await appNavigator().popAndPush(AppRouteInfo.seeAllGroup({ isMyGroup }));
    if (typeof groupId === 'string') onGroupSelected(groupId);
  };
  const { groupDetails } = bloc.state;
  const memberCount = String(groupDetails.memberCount);
  const groupListEntity = new GroupListEntity({ ...groupDetails, memberCount });
  const groups = AppRouteInfo.groupSwitchSheet({ groupListEntity, onSeeAll, onGroupSelected });
  const groupId = await appNavigator().showBottomSheet(
    AppPopupInfo.commonBottomDetailsSheet({
      isTopBarShowing: true,
      childWidget: <RouteView route={groups} />,
    }),
  );
  if (typeof groupId === 'string') onGroupSelected(groupId);
}
