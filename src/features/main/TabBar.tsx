/*
 * Draws the main navigation as a bar at the bottom or at the side of the window. The parent owns
 * the selection: a press is only reported through `onPress`, and the new tab is marked once it
 * comes back as `selected`.
 */
import {
  add,
  bagHandle,
  bagHandleOutline,
  ellipsisHorizontalCircle,
  ellipsisHorizontalCircleOutline,
  gift,
  giftOutline,
  home,
  homeOutline,
} from 'ionicons/icons';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { BottomTab } from '#/models/enumerations';
import { AppLogo } from '#/views/art/AppLogo';
import { Icon } from '#/views/art/Icon';
import styles from './TabBar.module.css';

interface TabStyle {
  readonly label: MessageKey;
  readonly icon: string;
  readonly selectedIcon: string;
}

/**
 * Keyed by the name of the tab, which can differ from its label: `recognise` is labelled
 * "appreciate". Its two icons are the same, so being selected doesn't change its picture.
 */
const TAB_STYLES: Readonly<Record<BottomTab['name'], TabStyle>> = {
  home: { label: 'home', icon: homeOutline, selectedIcon: home },
  redeem: { label: 'redeem', icon: bagHandleOutline, selectedIcon: bagHandle },
  recognise: { label: 'appreciate', icon: add, selectedIcon: add },
  benefits: { label: 'benefits', icon: giftOutline, selectedIcon: gift },
  more: {
    label: 'more',
    icon: ellipsisHorizontalCircleOutline,
    selectedIcon: ellipsisHorizontalCircle,
  },
};

interface TabBarProps {
  readonly tabs: readonly BottomTab[];
  readonly selected: BottomTab;
  readonly onPress: (tab: BottomTab) => void;
  /** Whether the bar is at the side of a wide window, instead of at the bottom. */
  readonly isVertical: boolean;
}

const isCreateTab = (tab: BottomTab) => tab === BottomTab.recognise;

/**
 * `sort` works on a copy, because it changes the array in place and `tabs` belongs to the caller.
 * Comparing home with recognise gives 1 - 0 = 1, which puts recognise first. Other pairs give 0
 * and keep their order: home, redeem, recognise, more becomes recognise, home, redeem, more.
 */
export function TabBar({ tabs, selected, onPress, isVertical }: TabBarProps) {
  // A single tab leaves nothing to switch to, so there is no bar at all.
  if (tabs.length < 2) return null;
  // In the vertical bar, the create button comes first.
  const orderedTabs = isVertical
    ? [...tabs].sort((a, b) => Number(isCreateTab(b)) - Number(isCreateTab(a)))
    : tabs;
  return (
    <nav className={isVertical ? styles.side : styles.bar}>
      {isVertical && <AppLogo size={36} />}
      {orderedTabs.map((tab) => {
        const { label, icon, selectedIcon } = TAB_STYLES[tab.name];
        const isSelected = tab === selected;
        // In the bottom bar, the create button is only an icon, so screen readers get its name
        // from `aria-label`. Elsewhere the visible text already names the button.
        const hasLabel = isVertical || !isCreateTab(tab);
        return (
          <button
            key={tab.name}
            type="button"
            className={isCreateTab(tab) ? styles.create : styles.tab}
            aria-current={isSelected ? 'page' : undefined}
            aria-label={hasLabel ? undefined : text(label)}
            onClick={() => onPress(tab)}
          >
            <Icon icon={isSelected ? selectedIcon : icon} />
            {hasLabel && <span className={styles.label}>{text(label)}</span>}
          </button>
        );
      })}
    </nav>
  );
}
