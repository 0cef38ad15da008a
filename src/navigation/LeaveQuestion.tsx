import { useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';
import { PopupDialogView } from '#/views/popup/PopupDialogView';

/** Asks before going back takes away what was entered on the page. */
export function LeaveQuestion({ close }: { readonly close: () => void }) {
  const [isAsked, setAsked] = useState(false);
  useEffect(() => appNavigator().beforeBack(() => setAsked((wasAsked) => !wasAsked)), []);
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
