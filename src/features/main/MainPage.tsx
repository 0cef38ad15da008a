import { useEffect, useRef } from 'react';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { usePermitted } from '#/models/access/may';
import { BottomTab } from '#/models/enumerations';
import { appNavigator } from '#/navigation/appNavigator';
import { openPath } from '#/navigation/openPath';
import { StackView } from '#/navigation/StackView';
import { BottomBar } from './BottomBar';
import styles from './MainPage.module.css';
import { MainBloc, mainBloc } from './mainBloc';
import { openCreateSheet } from './openCreateSheet';
import { MainPageInitiated } from './records';
import { scrollToTop } from './scrollToTop';
import { bottomTabs } from './tabs';
import { useTabs } from './useTabs';

interface MainPageProps {
  readonly initialBottomTab?: BottomTab;
  /** The home tab was pressed, which may have shown already. */
  readonly onHomePressed: (isShown: boolean) => void;
}

/** Where a signed-in user lands: tabs with pages of their own, and the bar below them. */
export function MainPage({ initialBottomTab, onHomePressed }: MainPageProps) {
  const bloc = useOwnedBloc(() => new MainBloc());
  const tabs = usePermitted(bottomTabs).map(({ tab }) => tab);
  const { selected, select, stacks } = useTabs(tabs, initialBottomTab);
  const stage = useRef<HTMLDivElement>(null);
  useEffect(() => {
    mainBloc.replace(bloc);
    void bloc.add(new MainPageInitiated());
  }, [bloc]);

  const press = (tab: BottomTab) => {
    if (tab === BottomTab.redeem) return openPath('/rewardStore');
    if (tab === BottomTab.benefits) return openPath('/superSaver');
    if (tab === BottomTab.recognise) return openCreateSheet();
    if (tab === BottomTab.home) onHomePressed(tab === selected);
    if (tab === selected) backToStart(stage.current);
    select(tab);
  };

  return (
    <div className={styles.page}>
      <div ref={stage} className={styles.stage}>
        {stacks.map(([tab, stack]) => (
          <div key={tab.name} className={styles.tab} hidden={tab !== selected}>
            <StackView stack={stack} />
          </div>
        ))}
      </div>
      <BottomBar tabs={tabs} selected={selected} onPress={press} />
    </div>
  );
}

/** The first page of the tab that shows, from its top. */
async function backToStart(stage: HTMLElement | null): Promise<void> {
  appNavigator().popUntilRootOfCurrentBottomTab();
  const page = stage?.querySelector<HTMLIonContentElement>(':scope > :not([hidden]) ion-content');
  if (page) await scrollToTop(await page.getScrollElement());
}
