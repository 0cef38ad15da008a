/**
 * Runs in the visitor's browser, so it stands alone. There the page stands inside the app, whose user may
 * have chosen another look than that of their system, and which knows what letters the device lacks.
 */
export function followApp(): void {
  const app = parent.document;
  // The app's bar has the title.
  if (app !== document) document.documentElement.classList.add('framed');
  const look = /\b(light|dark)\b/.exec(app.documentElement.className)?.[0];
  if (look) document.documentElement.classList.add(look);
  for (const { cssRules, ownerNode } of app.styleSheets) {
    const areLetters = [...cssRules].every(({ cssText }) => cssText.startsWith('@font-face'));
    if (areLetters && ownerNode) document.head.append(ownerNode.cloneNode(true));
  }
}
