/*
 * Lays out the loaded side menu: the profile or a retry button, the permitted account items, the
 * team and the settings items. The permissions are read here through hooks, while the user and the
 * team come from the state passed in. A failure to load the user replaces only the profile, so the
 * rest of the menu stays usable.
 */
import { IonButton } from '@ionic/react';
import { text } from '#/messages/text';
import { useAccessRights } from '#/models/access/accessRights';
import { useFilterPermitted, useHasPermission } from '#/models/access/permissions';
import { openPath } from '#/navigation/openPath';
import { QueryError } from '#/views/query/QueryError';
import { SectionHeading } from '#/views/small/SectionHeading';
import { MenuRow } from './MenuRow';
import { MyTeam } from './MyTeam';
import { ProfileHeader } from './ProfileHeader';
import type { MainState } from './records';
import styles from './SideMenuContent.module.css';
import { accountItems, type SideMenuItem, settingsItems } from './sideMenuItems';

interface SideMenuContentProps {
  readonly state: MainState;
  readonly signOut: () => void;
  readonly onRetry: () => void;
}

export function SideMenuContent({ state, signOut, onRetry }: SideMenuContentProps) {
  // The path is also the React key, so it must be unique within a list. `signOut` goes along with
  // each path, because the log-out item is an ordinary row too.
  const renderRow = ({ title, path, icon }: SideMenuItem) => (
    <MenuRow
      key={path}
      icon={icon}
      label={text(title)}
      onPress={() => openPath(path, { signOut })}
    />
  );
  // Some hooks are called inside this JSX. They must stay outside the conditional branches, and no
  // early return may come before them.
  return (
    <div className={styles.menu}>
      {state.onSideNavError ? (
        <IonButton fill="clear" expand="block" onClick={onRetry}>
          {text('retry')}
        </IonButton>
      ) : (
        <ProfileHeader user={state.getUserDetails} />
      )}
      <section>
        {useFilterPermitted(accountItems).map(renderRow)}
        <QueryError query={useAccessRights()} />
      </section>
      {useHasPermission('orgChart') && <MyTeam team={state.myTeam} hasLoaded={state.isTeamKnown} />}
      <section>
        <div className={styles.heading}>
          <SectionHeading title={text('account')} />
        </div>
        {settingsItems.map(renderRow)}
      </section>
    </div>
  );
}
