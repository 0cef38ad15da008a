import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';
import { openPath } from '#/navigation/openPath';
import { SectionHeading } from '#/views/small/SectionHeading';
import { MenuRow } from './MenuRow';
import { MyTeam } from './MyTeam';
import { ProfileHeader } from './ProfileHeader';
import type { MainState, SideMenuItem } from './records';
import styles from './SideMenuContent.module.css';

interface SideMenuContentProps {
  readonly state: MainState;
  readonly signOut: () => void;
}

export function SideMenuContent({ state, signOut }: SideMenuContentProps) {
  const rowOf = ({ title, path, icon }: SideMenuItem) => (
    <MenuRow key={path} icon={icon} label={title} onPress={() => openPath(path, { signOut })} />
  );
  return (
    <div className={styles.menu}>
      <ProfileHeader user={state.getUserDetails} />
      <section>{state.sideMenuRedesignDataList.map(rowOf)}</section>
      {preferences().get('org_chart_access') && <MyTeam team={state.myTeam} />}
      <section>
        <div className={styles.heading}>
          <SectionHeading title={text('account')} />
        </div>
        {state.accountItemSideMenuList.map(rowOf)}
      </section>
    </div>
  );
}
