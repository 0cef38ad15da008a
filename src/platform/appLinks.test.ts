// @vitest-environment happy-dom
import type { URLOpenListener } from '@capacitor/app';
import { expect, it, vi } from 'vitest';
import { createAppLinks } from './appLinks';
import { nativePlugin } from './nativePlugin';

vi.mock('./nativePlugin');

it('follows a link once, though an iPhone still names it when it loads the app’s page anew', async () => {
  let url = 'https://teams.example/sign-on?ticket=1';
  let open: URLOpenListener = () => {};
  vi.mocked(nativePlugin).mockReturnValue({
    getLaunchUrl: async () => ({ url }),
    addListener: async (_: string, listener: URLOpenListener) => {
      open = listener;
    },
  });
  const links = createAppLinks();
  expect(await links.initial()).toBe(url);
  expect(await createAppLinks().initial()).toBeUndefined();

  const later: string[] = [];
  links.onLink((link) => later.push(link));
  url = 'https://teams.example/home/feed';
  open({ url });
  expect(later).toEqual([url]);
  expect(await createAppLinks().initial()).toBeUndefined();
});
