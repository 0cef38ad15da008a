import { type ReactNode, useState } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { SidebarElement } from '#/views/frame/wideWindow';
import { SnackBar } from '#/views/popup/SnackBar';
import { appNavigator } from './appNavigator';
import { LiveRegion } from './liveRegion';
import styles from './NavigatorView.module.css';
import { PopupsView } from './PopupsView';
import { StackView } from './StackView';

/** Everything that the navigator has opened. Start-up has a view of its own instead of the pages. */
export function NavigatorView({ fallback }: { readonly fallback?: ReactNode }) {
  const [side, setSide] = useState<HTMLElement | null>(null);
  return (
    <>
      <div ref={setSide} className={styles.side} />
      <SidebarElement value={side}>
        {fallback || <StackView stack={appNavigator().root} />}
      </SidebarElement>
      <PopupsView />
      <ToastView />
      <LiveRegion />
    </>
  );
}

function ToastView() {
  const { toast, root } = appNavigator();
  const shown = useObservable(toast, (current) => current);
  const isHurried = useObservable(toast.isHurried, (current) => current);
  if (!shown) return null;
  return (
    <SnackBar
      key={shown.id}
      {...shown}
      isHurried={isHurried}
      showAfter={root.transitions}
      onClosed={() => toast.remove(shown)}
    />
  );
}
