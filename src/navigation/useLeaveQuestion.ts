import { use, useEffect } from 'react';
import { text } from '#/messages/text';
import { PageContext } from '#/views/frame/PageContext';
import { confirm } from './confirm';

/**
 * Has the page or the sheet around a form ask before what was entered there gets lost:
 *
 *     useLeaveQuestion(formState.isDirty);
 */
export function useLeaveQuestion(hasEntries: boolean): void {
  const { beforeLeaving } = use(PageContext);
  useEffect(() => {
    if (hasEntries) return beforeLeaving(askToLeave);
  }, [hasEntries, beforeLeaving]);
}

const askToLeave = () =>
  confirm({
    title: text('webview_alert_title'),
    message: text('webview_alert_subtitle'),
    mainButtonTitle: text('continue_title'),
    secondButtonTitle: text('cancel'),
  });
