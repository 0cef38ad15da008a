import { usePreference } from '#/core/preferences/usePreference';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { getUserDetailsCachedFirst } from '#/models/account/currentUser';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { ColleagueRow } from '../ColleagueRow';

export function OwnCard() {
  const userId = usePreference('user_id');
  const { value: user } = useQuery(getUserDetailsCachedFirst, undefined);
  return (
    <ColleagueRow
      userId={userId}
      name={text('you')}
      picture={usePreference('user_profile_image')}
      designation={user?.designationName ?? ''}
      onChart={() => appNavigator().replace(AppRouteInfo.employeeOrgChartPage({ userId }))}
    />
  );
}
