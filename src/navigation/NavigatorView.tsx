import type { ReactNode } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { SnackBar } from '#/views/popup/SnackBar';
import { appNavigator } from './appNavigator';
import { PopupsView } from './PopupsView';
import { StackView } from './StackView';

/** Everything that the navigator has opened. Start-up has a view of its own instead of the pages. */
export function NavigatorView({ instead }: { readonly instead?: ReactNode }) {
  return (
    <>
      {instead || <StackView stack={appNavigator().root} />}
      <PopupsView />
      <NoticeView />
    </>
  );
}

function NoticeView() {
  const { notice } = appNavigator();
  const shown = useObservable(notice, (current) => current);
  if (!shown) return null;
  const close = () => {
    if (notice.value === shown) notice.set(undefined);
  };
  return <SnackBar key={shown.id} {...shown} onClosed={close} />;
}
