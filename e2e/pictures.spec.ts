/*
 * Blocks all pictures while the feed loads, lifts the block while the device is offline, and
 * expects the pictures to load once the connection returns, without a tap or reload.
 */
import { getButton } from './support/getButton';
import { goOffline } from './support/goOffline';
import { openFeed } from './support/signIn';
import { expect, test } from './support/test';

test('pictures that failed to load appear once the device is online again', async ({ page }) => {
  const pictures = /media\/download/;
  await page.route(pictures, (route) => route.abort());
  await openFeed(page);
  await goOffline(page);
  await page.unroute(pictures);
  // Both pictures stay visible, so that only the new connection can trigger the retry.
  const ownPicture = getButton(page, 'Profile').locator('img');
  const postPicture = page.getByRole('article').first().locator('img').first();
  for (const image of [ownPicture, postPicture]) await expect(image).not.toHaveAttribute('src');

  await page.context().setOffline(false);
  for (const image of [ownPicture, postPicture]) {
    // A `src` alone doesn't prove that a picture has loaded, but a `naturalWidth` above 0 does.
    await expect
      .poll(() => image.evaluate((img: HTMLImageElement) => img.naturalWidth))
      .toBeGreaterThan(0);
  }
});
