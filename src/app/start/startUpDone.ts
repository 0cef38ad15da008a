import { appNavigator } from '#/navigation/appNavigator';

/**
 * Start-up leads on by itself: a page opened before it has arrived would be lost again. Says whether
 * it was still under way.
 */
export async function startUpDone(): Promise<boolean> {
  const { pages } = appNavigator().root;
  const isUnderWay = () => pages.value[0]?.route.variant === 'branding';
  if (!isUnderWay()) return false;
  await new Promise<void>((resolve) => {
    const stop = pages.subscribe(() => {
      if (isUnderWay()) return;
      stop();
      resolve();
    });
  });
  return true;
}
