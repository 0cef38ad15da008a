import { use, useEffect, useRef } from 'react';
import { createPortal } from 'react-dom';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { usePermitted } from '#/models/access/may';
import { BottomTab } from '#/models/enumerations';
import { appNavigator } from '#/navigation/appNavigator';
import { openPath } from '#/navigation/openPath';
import { StackView } from '#/navigation/StackView';
import { SidePlace, useWideWindow } from '#/views/frame/wideWindow';
import styles from './MainPage.module.css';
import { MainBloc, mainBloc } from './mainBloc';
import { openCreateSheet } from './openCreateSheet';
import { MainPageInitiated } from './records';
import { scrollToTop } from './scrollToTop';
import { TabBar } from './TabBar';
import { bottomTabs } from './tabs';
import { useTabs } from './useTabs';

interface MainPageProps {
  readonly initialBottomTab?: BottomTab;
  /** The home tab was pressed, which may have shown already. */
  readonly onHomePressed: (isShown: boolean) => void;
}

/** Where a signed-in user lands: tabs with pages of their own, and the bar below or beside them. */
export function MainPage({ initialBottomTab, onHomePressed }: MainPageProps) {
  const bloc = useOwnedBloc(() => new MainBloc());
  const tabs = usePermitted(bottomTabs).map(({ tab }) => tab);
  const { selected, select, stacks } = useTabs(tabs, {
    initial: initialBottomTab,
    leaveGroup: () => onHomePressed(true),
  });
  const stage = useRef<HTMLDivElement>(null);
  const isWide = useWideWindow();
  const side = use(SidePlace);
  useEffect(() => {
    mainBloc.replace(bloc);
    void bloc.add(new MainPageInitiated());
  }, [bloc]);

  const press = (tab: BottomTab) => {
    if (tab === BottomTab.redeem) return openPath('/rewardStore');
    if (tab === BottomTab.benefits) return openPath('/superSaver');
    if (tab === BottomTab.recognise) return openCreateSheet();
    // At the side of a wide window the tabs can be pressed while other pages lie above them.
    if (!appNavigator().backToFirst()) return;
    if (tab === BottomTab.home) onHomePressed(tab === selected);
    if (tab === selected) backToStart(stage.current);
    select(tab);
  };

  const bar = <TabBar tabs={tabs} selected={selected} isAtSide={isWide} onPress={press} />;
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

/** The first page of the tab that shows, from its top. */
async function backToStart(stage: HTMLElement | null): Promise<void> {
  appNavigator().popUntilRootOfCurrentBottomTab();
  const page = stage?.querySelector<HTMLIonContentElement>(':scope > :not([hidden]) ion-content');
  if (page) await scrollToTop(await page.getScrollElement());
}
