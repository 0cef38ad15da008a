/**
 * Serves the local backend together with the app during development. Edits of both apply
 * immediately.
 * @returns {import('vite').Plugin}
 */
export function localBackend() {
  const persistentState = {};
  return {
    name: 'local-backend',
    apply: 'serve',
    configureServer(server) {
      server.middlewares.use(async (incoming, outgoing, next) => {
        try {
          const { serve } = await server.ssrLoadModule('/service/development.ts');
          serve(incoming, outgoing, next, persistentState);
        } catch (error) {
          next(error);
        }
      });
    },
  };
}
