import { type ReactNode, useState } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { SidePlace } from '#/views/frame/wideWindow';
import { SnackBar } from '#/views/popup/SnackBar';
import { appNavigator } from './appNavigator';
import styles from './NavigatorView.module.css';
import { PopupsView } from './PopupsView';
import { StackView } from './StackView';
import { SaidAloud } from './sayAloud';

/** Everything that the navigator has opened. Start-up has a view of its own instead of the pages. */
export function NavigatorView({ instead }: { readonly instead?: ReactNode }) {
  const [side, setSide] = useState<HTMLElement | null>(null);
  return (
    <>
      <div ref={setSide} className={styles.side} />
      <SidePlace value={side}>{instead || <StackView stack={appNavigator().root} />}</SidePlace>
      <PopupsView />
      <NoticeView />
      <SaidAloud />
    </>
  );
}

function NoticeView() {
  const { notice, root } = appNavigator();
  const shown = useObservable(notice, (current) => current);
  const isHurried = useObservable(notice.isHurried, (current) => current);
  if (!shown) return null;
  return (
    <SnackBar
      key={shown.id}
      {...shown}
      isHurried={isHurried}
      after={root.settled}
      onClosed={() => notice.remove(shown)}
    />
  );
}
