/**
 * Reloads a page in the language of the app that shows it in a frame. The user may have another
 * language in their account than on this device. Runs in the browser, so it can't refer to anything
 * outside this function.
 */
export function applyAppLanguage(): void {
  const { lang } = parent.document.documentElement;
  const currentUrl = new URL(location.href);
  if (lang === document.documentElement.lang || currentUrl.searchParams.has('lng')) return;
  currentUrl.searchParams.set('lng', lang);
  location.replace(currentUrl);
}
