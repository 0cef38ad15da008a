import { useEffect, useEffectEvent, useState } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { BottomTab } from '#/models/enumerations';
import { selectedHomeGroup } from '#/models/groups/selectedHomeGroup';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { PageStack } from '#/navigation/pageStack';

/** Creates the stacks of the tabs that contain pages. The other tabs only open a page or a sheet. */
const createTabStacks = () =>
  new Map<BottomTab, PageStack>([
    [BottomTab.home, new PageStack(AppRouteInfo.feedMainPage())],
    [BottomTab.more, new PageStack(AppRouteInfo.morePage())],
  ]);

/** Manages the selected tab and the page stacks. Tabs are rendered only after they were first selected. */
export function useTabs(
  bottomTabs: readonly BottomTab[],
  { initial = BottomTab.home, leaveGroup }: { initial?: BottomTab; leaveGroup: () => void },
) {
  const [stacks] = useState(createTabStacks);
  const [requestedTab, select] = useState(initial);
  const [renderedTabs, setRenderedTabs] = useState<readonly BottomTab[]>([]);

  const isAvailable = stacks.has(requestedTab) && bottomTabs.includes(requestedTab);
  const selectedTab = isAvailable ? requestedTab : BottomTab.home;
  if (!renderedTabs.includes(selectedTab)) setRenderedTabs([...renderedTabs, selectedTab]);

  const visibleStack = stacks.get(selectedTab);
  const isHome = selectedTab === BottomTab.home;
  const isGroupSelected = useObservable(selectedHomeGroup, (picked) => picked !== undefined);
  const leave = useEffectEvent(() => (isHome ? leaveGroup() : select(BottomTab.home)));
  useEffect(
    () =>
      appNavigator().showTab(visibleStack, isHome && !isGroupSelected ? undefined : () => leave()),
    [visibleStack, isHome, isGroupSelected],
  );

  return {
    selected: selectedTab,
    select,
    stacks: [...stacks].filter(([tab]) => renderedTabs.includes(tab)),
  };
}
