import { use, useEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { refetchAllPages } from '#/core/state/pageRefetcher';
import { CommonBlocContext } from '#/core/state/useOwnedBloc';
import { useRefetch } from '#/core/state/useRefetch';
import { accessRights } from '#/models/access/accessRights';
import { useFilterPermitted } from '#/models/access/permissions';
import { BottomTab } from '#/models/enumerations';
import { appNavigator } from '#/navigation/appNavigator';
import { openPath } from '#/navigation/openPath';
import { StackView } from '#/navigation/StackView';
import { SidebarElement, useWideWindow } from '#/views/frame/wideWindow';
import styles from './MainPage.module.css';
import { MainBloc, mainBloc } from './mainBloc';
import { openCreateSheet } from './openCreateSheet';
import { MainPageInitiated } from './records';
import { jumpToTop, scrollToTop } from './scrollToTop';
import { TabBar } from './TabBar';
import { bottomTabs } from './tabs';
import { useTabs } from './useTabs';

interface MainPageProps {
  readonly initialBottomTab?: BottomTab;
  /** Called when the user taps the home tab while it is selected. */
  readonly onHomePressed: () => void;
}

/** The first page after the sign-in. It contains the tabs, each with its own stack of pages. */
export function MainPage({ initialBottomTab, onHomePressed }: MainPageProps) {
  const page = use(CommonBlocContext);
  const tabs = useFilterPermitted(bottomTabs).map(({ tab }) => tab);
  const { selected, select, stacks } = useTabs(tabs, {
    initial: initialBottomTab,
    leaveGroup: onHomePressed,
  });
  const tabContainer = useRef<HTMLDivElement>(null);
  const isWide = useWideWindow();
  const sidebar = use(SidebarElement);
  useEffect(() => {
    const bloc = new MainBloc();
    bloc.commonBloc = page;
    mainBloc.replace(bloc);
    void bloc.add(new MainPageInitiated());
  }, [page]);
  useRefetch(accessRights().refetch);

  const createContent = async () => {
    const hasPublished = await openCreateSheet();
    if (!hasPublished || appNavigator().root.canPop) return;
    // Scroll to the new post, which is the first on the home tab.
    await jumpToTop(await findScrollElement(tabContainer.current));
  };
  const handlePress = async (tab: BottomTab) => {
    if (tab === BottomTab.redeem) return openPath('/rewardStore');
    if (tab === BottomTab.benefits) return openPath('/superSaver');
    if (tab === BottomTab.recognise) return createContent();
    // In wide windows, the tabs are visible beside other pages, which must close first.
    if (!appNavigator().backToFirst()) return;
    select(tab);
    if (tab !== selected) return;
    if (tab === BottomTab.home) onHomePressed();
    await resetTab(tabContainer.current);
    refetchAllPages();
  };

  const tabBar = (
    <TabBar tabs={tabs} selected={selected} isVertical={isWide} onPress={handlePress} />
  );
  return (
    <div className={styles.page}>
      <div ref={tabContainer} className={styles.tabs}>
        {stacks.map(([tab, stack]) => (
          <div key={tab.name} className={styles.tab} hidden={tab !== selected}>
            <StackView stack={stack} />
          </div>
        ))}
      </div>
      {isWide && sidebar ? createPortal(tabBar, sidebar) : tabBar}
    </div>
  );
}

/** Returns to the first page of the visible tab, and scrolls to the top. */
async function resetTab(tabContainer: HTMLElement | null): Promise<void> {
  appNavigator().popUntilRootOfCurrentBottomTab();
  const scroller = await findScrollElement(tabContainer);
  if (scroller) await scrollToTop(scroller);
}

async function findScrollElement(
  tabContainer: HTMLElement | null,
): Promise<HTMLElement | undefined> {
  const page = tabContainer?.querySelector<HTMLIonContentElement>(
    ':scope > :not([hidden]) ion-content',
  );
  return page?.getScrollElement();
}
