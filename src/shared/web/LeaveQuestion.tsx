/*
 * Connects the back action of a web page navigator to a dialog, which pops the page only after the
 * user confirms.
 */
import { useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { PopupDialogView } from '#/views/popup/PopupDialogView';
import type { WebPageNavigator } from './webPageNavigator';

/** Asks before going back takes away what was entered on the page. */
export function LeaveQuestion({ navigator }: { readonly navigator: WebPageNavigator }) {
  const [isAsked, setAsked] = useState(false);
  // Toggling means that going back again while the question is open closes it. The effect returns
  // the result of beforeBack, which React uses as the cleanup.
  useEffect(() => navigator.beforeBack(() => setAsked((wasAsked) => !wasAsked)), [navigator]);
  return (
    <PopupDialogView
      isOpen={isAsked}
      title={text('webview_alert_title')}
      message={text('webview_alert_subtitle')}
      actions={[
        { label: text('continue_title'), action: () => navigator.pop() },
        { label: text('cancel'), color: 'var(--accent)' },
      ]}
      onClose={() => setAsked(false)}
    />
  );
}
