/**
 * Runs in the visitor's browser, so it stands alone. There the page stands inside the app, which may speak
 * another language on this device than the visitor's account has.
 */
export function speakAsApp(): void {
  const { lang } = parent.document.documentElement;
  const here = new URL(location.href);
  if (lang === document.documentElement.lang || here.searchParams.has('lng')) return;
  here.searchParams.set('lng', lang);
  location.replace(here);
}
