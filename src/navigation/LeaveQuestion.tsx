import { useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { PopupDialogView } from '#/views/popup/PopupDialogView';
import { appNavigator } from './appNavigator';

/**
 * Asks before going back takes away what was entered on the page. It stands there for as long as there
 * is something to lose:
 *
 *     {hasChanges && <LeaveQuestion close={close} />}
 */
export function LeaveQuestion({ close }: { readonly close: () => void }) {
  const [isAsked, setAsked] = useState(false);
  useEffect(() => appNavigator().beforeBack(() => setAsked((wasAsked) => !wasAsked)), []);
  useEffect(holdSwipeBack, []);
  return (
    <PopupDialogView
      isOpen={isAsked}
      title={text('webview_alert_title')}
      message={text('webview_alert_subtitle')}
      actions={[
        { label: text('continue_title'), action: close },
        { label: text('cancel'), color: 'var(--accent)' },
      ]}
      onClose={() => setAsked(false)}
    />
  );
}

/** A finger that pulls the page aside has closed it before anybody could ask. */
function holdSwipeBack(): (() => void) | undefined {
  const pages = document.querySelector<HTMLIonNavElement>('ion-app > ion-nav');
  if (!pages) return undefined;
  pages.swipeGesture = false;
  return () => {
    pages.swipeGesture = true;
  };
}
