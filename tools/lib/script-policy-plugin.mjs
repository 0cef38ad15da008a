/**
 * The built app runs no script but its own files, whatever gets into its page. On an iPhone these come
 * from "capacitor:". What a phone's shell adds stands above the policy; while developing, Vite writes
 * scripts into the page itself.
 * @returns {import('vite').Plugin}
 */
export function scriptPolicy() {
  const content = "script-src 'self' capacitor:; object-src 'none'; base-uri 'none'";
  return {
    name: 'script-policy',
    apply: 'build',
    transformIndexHtml: () => [
      {
        tag: 'meta',
        attrs: { 'http-equiv': 'Content-Security-Policy', content },
        injectTo: 'head-prepend',
      },
    ],
  };
}
