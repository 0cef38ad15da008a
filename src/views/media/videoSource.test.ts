/*
 * Checks which player and source a link to a video gets, and which links have to open on their own
 * website instead. The sources are compared only by a characteristic part, so other parameters of
 * a player can change without breaking these tests.
 */
import { expect, it, vi } from 'vitest';
import { opensOnVideoSite, parseVideoUrl } from './videoSource';

// A trailing `?` or `&` in the expected part shows that more parameters follow the id, the list or
// the `h` value.
it.each([
  ['https://youtu.be/dQw4w9-gXcQ?t=3', 'youtube', '/embed/dQw4w9-gXcQ?'],
  ['https://www.youtube.com/watch?list=a&v=dQw4w9WgXcQ', 'youtube', '/embed/dQw4w9WgXcQ?'],
  ['m.youtube.com/v/dQw4w9WgXcQ', 'youtube', '/embed/dQw4w9WgXcQ?'],
  ['https://www.youtube.com/playlist?list=PL1-a', 'youtube', '/embed/videoseries?list=PL1-a&'],
  ['https://vimeo.com/channels/staffpicks/1234567', 'vimeo', '/video/1234567?'],
  ['https://vimeo.com/groups/12/videos/1234567', 'vimeo', '/video/1234567?'],
  ['https://player.vimeo.com/video/76979871', 'vimeo', '/video/76979871?'],
  ['https://vimeo.com/showcase/7/video/76979871', 'vimeo', '/video/76979871?autoplay'],
  ['https://vimeo.com/76979871/8272103f6e', 'vimeo', '/76979871?h=8272103f6e&'],
  ['https://player.vimeo.com/video/76979871?h=8272103f6e', 'vimeo', '?h=8272103f6e&'],
  ['https://files.example/youtube.mp4', 'other', 'https://files.example/youtube.mp4'],
])('plays %s with the player "%s"', (url, player, part) => {
  const video = parseVideoUrl(url);
  expect(video.player.name).toBe(player);
  expect(video.source).toContain(part);
});

// `3dprinting` starts with a digit but is no numeric id. In the last link, the name of the site is
// in the path and not in the host, so it doesn't count.
it.each([
  ['https://www.youtube.com/clip/UgkxU2', true],
  ['https://www.youtube.com/@fernhill', true],
  ['https://vimeo.com/fernhill', true],
  ['https://vimeo.com/3dprinting', true],
  ['https://vimeo.com/event/4321', true],
  ['https://youtu.be/dQw4w9WgXcQ', false],
  ['https://files.example/youtube.com/a.mp4', false],
])('%s only plays on its own website: %s', (url, expected) => {
  expect(opensOnVideoSite(url)).toBe(expected);
});

it('opens videos outside of the iOS app, where their players could call plugins', () => {
  // The module is imported before this stub exists, so the function has to read `location` when it
  // is called.
  vi.stubGlobal('location', new URL('capacitor://localhost/'));
  expect(opensOnVideoSite('https://youtu.be/dQw4w9-gXcQ')).toBe(true);
  expect(opensOnVideoSite('https://vimeo.com/76979871')).toBe(true);
  vi.unstubAllGlobals();
});
