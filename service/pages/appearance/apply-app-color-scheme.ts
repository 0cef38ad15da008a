/**
 * Adapts a page to the app that shows it in a frame: it copies the color scheme, which may differ
 * from that of the system, and the fonts that the device lacks. Runs in the browser, so it can't
 * refer to anything outside this function.
 */
export function applyAppColorScheme(): void {
  const app = parent.document;
  // Hides the title of the page, because the app shows it in its own bar.
  if (app !== document) document.documentElement.classList.add('framed');
  const colorScheme = /\b(light|dark)\b/.exec(app.documentElement.className)?.[0];
  if (colorScheme) document.documentElement.classList.add(colorScheme);
  for (const { cssRules, ownerNode } of app.styleSheets) {
    const areLetters = [...cssRules].every(({ cssText }) => cssText.startsWith('@font-face'));
    if (areLetters && ownerNode) document.head.append(ownerNode.cloneNode(true));
  }
}
