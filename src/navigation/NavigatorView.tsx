import { type ReactNode, useState } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { SidebarElement } from '#/views/frame/wideWindow';
import { SnackBar } from '#/views/popup/SnackBar';
import { appNavigator } from './appNavigator';
import { LiveRegion } from './liveRegion';
import styles from './NavigatorView.module.css';
import { PopupsView } from './PopupsView';
import { StackView } from './StackView';

/** Renders all open pages, popups and toasts. During start-up, `fallback` replaces the pages. */
export function NavigatorView({ fallback }: { readonly fallback?: ReactNode }) {
  const [sidebar, setSidebar] = useState<HTMLElement | null>(null);
  return (
    <>
      <div ref={setSidebar} className={styles.sidebar} />
      <SidebarElement value={sidebar}>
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
  const visibleToast = useObservable(toast, (current) => current);
  if (!visibleToast) return null;
  return (
    <SnackBar
      key={visibleToast.id}
      {...visibleToast}
      showAfter={root.transitions}
      onClosed={() => toast.remove(visibleToast)}
    />
  );
}
