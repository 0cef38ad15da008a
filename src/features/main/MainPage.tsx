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
  const stage = useRef<HTMLDivElement>(null);
  const isWide = useWideWindow();
  const side = use(SidebarElement);
  useEffect(() => {
    const bloc = new MainBloc();
    bloc.commonBloc = page;
    mainBloc.replace(bloc);
    void bloc.add(new MainPageInitiated());
  }, [page]);
  useRefetch(accessRights().refetch);

  const create = async () => {
    const hasPublished = await openCreateSheet();
    if (!hasPublished || appNavigator().root.canPop) return;
    // Scroll to the new post, which is the first on the home tab.
    await jumpToTop(await findScrollElement(stage.current));
  };
  const handlePress = async (tab: BottomTab) => {
    if (tab === BottomTab.redeem) return openPath('/rewardStore');
    if (tab === BottomTab.benefits) return openPath('/superSaver');
    if (tab === BottomTab.recognise) return create();
    // In wide windows, the tabs are visible beside other pages, which must close first.
    if (!appNavigator().backToFirst()) return;
    select(tab);
    if (tab !== selected) return;
    if (tab === BottomTab.home) onHomePressed();
    await resetTab(stage.current);
    refetchAllPages();
  };

  const bar = <TabBar tabs={tabs} selected={selected} isVertical={isWide} onPress={handlePress} />;
  return (
    <div className={styles.page}>
      <div ref={stage} className={styles.stage}>
        {stacks.map(([tab, stack]) => (
          <div key={tab.name} className={styles.tab} hidden={tab !== selected}>
            <StackView stack={stack} />
          </div>
        ))}
      </div>
      {isWide && side ? createPortal(bar, side) : bar}
    </div>
  );
}

/** Returns to the first page of the visible tab, and scrolls to the top. */
async function resetTab(stage: HTMLElement | null): Promise<void> {
  appNavigator().popUntilRootOfCurrentBottomTab();
  const scroller = await findScrollElement(stage);
  if (scroller) await scrollToTop(scroller);
}

async function findScrollElement(stage: HTMLElement | null): Promise<HTMLElement | undefined> {
  const page = stage?.querySelector<HTMLIonContentElement>(':scope > :not([hidden]) ion-content');
  return page?.getScrollElement();
}
