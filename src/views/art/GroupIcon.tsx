import {
  briefcase,
  bulb,
  football,
  heart,
  leaf,
  megaphone,
  musicalNotes,
  people,
  rocket,
} from 'ionicons/icons';
import styles from './GroupIcon.module.css';
import { Icon } from './Icon';

/** Icons for groups without a picture, in the order of their paths in `builtInIcons.ts`. */
const GROUP_ICONS = [
  { icon: people, color: '#1d63e6' },
  { icon: megaphone, color: '#c2410c' },
  { icon: bulb, color: '#a16207' },
  { icon: heart, color: '#be185d' },
  { icon: football, color: '#177245' },
  { icon: leaf, color: '#4d7c0f' },
  { icon: musicalNotes, color: '#7c3aed' },
  { icon: briefcase, color: '#475569' },
  { icon: rocket, color: '#0e7490' },
] as const;

export const groupIconCount = GROUP_ICONS.length;

/** Fills its container. Unknown indexes show the first icon. */
export function GroupIcon({ index }: { readonly index: number }) {
  const { icon, color } = GROUP_ICONS[index] ?? GROUP_ICONS[0];
  return (
    <span className={styles.circle} style={{ background: color }}>
      <Icon icon={icon} className={styles.icon} />
    </span>
  );
}
