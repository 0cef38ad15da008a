/**
 * Adds a content security policy to the built app that allows only its own script files. On iOS,
 * their URLs begin with "capacitor:". Scripts that Capacitor injects come before the policy, so
 * they still run. The development server needs inline scripts, so it has no policy.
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
