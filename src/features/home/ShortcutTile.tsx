import { useBloc } from '#/core/state/useBloc';
import { openPath } from '#/navigation/openPath';
import { Icon } from '#/views/art/Icon';
import { CountBadge } from './CountBadge';
import type { HomeBloc } from './homeBloc';
import styles from './ShortcutTile.module.css';

interface ShortcutTileProps {
  readonly bloc: HomeBloc;
  readonly tint: number;
  /** An SVG image. */
  readonly icon: string;
  readonly title: string;
  readonly route: string;
}

export function ShortcutTile({ bloc, tint, icon, title, route }: ShortcutTileProps) {
  const showsAlertCount = route === '/importantAlerts';
  const count = useBloc(bloc, (state) => (showsAlertCount ? state.recommendationCount : 0));
  return (
    <button type="button" className={styles.tile} onClick={() => openPath(route)}>
      <span className={styles.icon} data-tint={tint}>
        <Icon icon={icon} />
        <CountBadge count={count} />
      </span>
      <span className={styles.title}>{title}</span>
    </button>
  );
}
