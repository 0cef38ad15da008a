import { useRef } from 'react';
import { useAnnouncement } from '#/core/state/useAnnouncement';
import { useBloc } from '#/core/state/useBloc';
import { GroupFeedView } from '#/features/feed/list/GroupFeedView';
import { type HomeHandle, HomePage } from '#/features/home/HomePage';
import { MainPage } from '#/features/main/MainPage';
import { SideMenuPage } from '#/features/main/SideMenuPage';
import type { BottomTab } from '#/models/enumerations';
import { appBloc } from './appBloc';
import { CreatePostClicked, FeedPageAppStartUpEvent, ForceLogoutButtonPressed } from './appState';
import { useHomeShortcuts } from './home/homeShortcuts';

/** The main page, its home tab and its menu, joined with what the app and other features bring. */

const loadFigures = () => void appBloc().add(new FeedPageAppStartUpEvent());

export function Main({ initialBottomTab }: { readonly initialBottomTab?: BottomTab }) {
  return (
    <MainPage
      initialBottomTab={initialBottomTab}
      onHomePressed={loadFigures}
      onPostCreated={() => appBloc().announce(new CreatePostClicked())}
    />
  );
}

export function Home() {
  const home = useRef<HomeHandle>(null);
  useAnnouncement(appBloc(), CreatePostClicked, () => home.current?.refresh());
  const balances = useBloc(appBloc(), (state) => state.appStartUpEntity);
  return (
    <HomePage
      ref={home}
      balances={balances}
      shortcuts={useHomeShortcuts()}
      onOutdated={loadFigures}
      GroupFeed={GroupFeedView}
    />
  );
}

export function SideMenu() {
  const signOut = () => void appBloc().add(new ForceLogoutButtonPressed());
  return <SideMenuPage signOut={signOut} />;
}
