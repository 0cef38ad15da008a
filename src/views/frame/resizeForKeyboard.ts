/**
 * Ends the page above the keyboard. Other browsers do so by themselves, as index.html asks them to;
 * an iPhone lays its keyboard over the page and pushes that up, with the bar at its top out of sight.
 */
export function resizeForKeyboard(): void {
  const seen = window.visualViewport;
  const page = document.documentElement;
  let isCovered = false;

  seen?.addEventListener('resize', () => {
    // Zooming in shrinks the visible part as well, which the scale leaves out here.
    const height = Math.round(seen.height * seen.scale);
    const wasCovered = isCovered;
    isCovered = height < page.clientHeight - 1;
    if (!isCovered && !wasCovered) return;
    document.body.style.height = isCovered ? `${height}px` : '';
    page.style.setProperty('--ion-safe-area-bottom', isCovered ? '0px' : '');
    if (!isCovered || seen.scale !== 1) return;
    window.scrollTo(0, 0);
    document.activeElement?.scrollIntoView({ block: 'nearest' });
  });
}
