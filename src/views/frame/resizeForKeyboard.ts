/**
 * Shrinks the page while the keyboard is open on iOS, which would otherwise move the top bar off
 * the screen. Other browsers do this themselves, because of the viewport settings in `index.html`.
 */
export function resizeForKeyboard(): void {
  const viewport = window.visualViewport;
  const page = document.documentElement;
  let isCovered = false;

  viewport?.addEventListener('resize', () => {
    // Zooming in also shrinks the visual viewport. Multiplying by the scale undoes that.
    const height = Math.round(viewport.height * viewport.scale);
    const wasCovered = isCovered;
    isCovered = height < page.clientHeight - 1;
    if (!isCovered && !wasCovered) return;
    document.body.style.height = isCovered ? `${height}px` : '';
    page.style.setProperty('--ion-safe-area-bottom', isCovered ? '0px' : '');
    if (!isCovered || viewport.scale !== 1) return;
    window.scrollTo(0, 0);
    document.activeElement?.scrollIntoView({ block: 'nearest' });
  });
}
