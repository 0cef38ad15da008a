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
import { Icon } from '#/views/art/Icon';
import styles from './BottomBar.module.css';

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

interface BottomBarProps {
  readonly tabs: readonly BottomTab[];
  readonly selected: BottomTab;
  readonly onPress: (tab: BottomTab) => void;
}

export function BottomBar({ tabs, selected, onPress }: BottomBarProps) {
  if (tabs.length < 2) return null;
  return (
    <nav className={styles.bar}>
      {tabs.map((tab) => {
        const { label, icon, selectedIcon } = LOOKS[tab.name];
        const isSelected = tab === selected;
        const isCreate = tab === BottomTab.recognise;
        return (
          <button
            key={tab.name}
            type="button"
            className={isCreate ? styles.create : styles.tab}
            aria-current={isSelected ? 'page' : undefined}
            aria-label={isCreate ? text(label) : undefined}
            onClick={() => onPress(tab)}
          >
            <Icon icon={isSelected ? selectedIcon : icon} />
            {!isCreate && <span className={styles.label}>{text(label)}</span>}
          </button>
        );
      })}
    </nav>
  );
}
