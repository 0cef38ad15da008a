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
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { BottomTab } from '#/models/enumerations';
import { AppLogo } from '#/views/art/AppLogo';
import { Icon } from '#/views/art/Icon';
import styles from './TabBar.module.css';

interface Look {
  readonly label: MessageKey;
  readonly icon: string;
  readonly selectedIcon: string;
}

const LOOKS: Readonly<Record<BottomTab['name'], Look>> = {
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
  /** It has the height of a wide window instead of the width of a phone. */
  readonly isAtSide: boolean;
}

const isCreate = (tab: BottomTab) => tab === BottomTab.recognise;

export function TabBar({ tabs, selected, onPress, isAtSide }: TabBarProps) {
  if (tabs.length < 2) return null;
  // At the side, the create button comes first.
  const ordered = isAtSide
    ? [...tabs].sort((one, other) => Number(isCreate(other)) - Number(isCreate(one)))
    : tabs;
  return (
    <nav className={isAtSide ? styles.side : styles.bar}>
      {isAtSide && <AppLogo size={36} />}
      {ordered.map((tab) => {
        const { label, icon, selectedIcon } = LOOKS[tab.name];
        const isSelected = tab === selected;
        const hasLabel = isAtSide || !isCreate(tab);
        return (
          <button
            key={tab.name}
            type="button"
            className={isCreate(tab) ? styles.create : styles.tab}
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
