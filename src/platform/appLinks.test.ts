// @vitest-environment happy-dom
import type { URLOpenListener } from '@capacitor/app';
import { expect, it, vi } from 'vitest';
import { createAppLinks } from './appLinks';
import { nativePlugin } from './nativePlugin';

vi.mock('./nativePlugin');

it('opens a link only once, though iOS returns it again after it has reloaded the app', async () => {
  let url = 'https://teams.example/sign-on?ticket=1';
  let openUrl: URLOpenListener = () => {};
  vi.mocked(nativePlugin).mockReturnValue({
    getLaunchUrl: async () => ({ url }),
    addListener: async (_: string, listener: URLOpenListener) => {
      openUrl = listener;
    },
  });
  const links = createAppLinks();
  expect(await links.initial()).toBe(url);
  expect(await createAppLinks().initial()).toBeUndefined();

  const laterLinks: string[] = [];
  links.onLink((link) => laterLinks.push(link));
  url = 'https://teams.example/home/feed';
  openUrl({ url });
  expect(laterLinks).toEqual([url]);
  expect(await createAppLinks().initial()).toBeUndefined();
});
