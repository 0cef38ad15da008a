import { useState } from 'react';

/**
 * Gives the way back to what had the focus before a popup took it. The toolkit looks for that only
 * when the pages below can't hold the focus any more.
 */
export function useFocusReturn(): () => void {
  const [opener] = useState(() => {
    const { activeElement } = document;
    return activeElement?.shadowRoot?.activeElement ?? activeElement;
  });
  return () => {
    if (document.activeElement !== document.body || !(opener instanceof HTMLElement)) return;
    opener.focus({ preventScroll: true });
  };
}
