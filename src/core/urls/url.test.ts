import { expect, test } from 'vitest';
import { safeTypedUrl } from './safeUrl';
import { addQuery, downloadFileName, joinUrl } from './url';

test.each([
  ['https://a.example/chef/', '/home/x', 'https://a.example/chef/home/x'],
  ['https://a.example', '/home/x', 'https://a.example/home/x'],
  ['https://a.example/chef/', '/chef/integration/y', 'https://a.example/chef/integration/y'],
  ['https://a.example', 'chef/integration/y', 'https://a.example/chef/integration/y'],
])('joins %s and %s to %s', (base, path, joined) => {
  expect(joinUrl(new URL(base), path).href).toBe(joined);
});

test('existing query parameters win over added ones, and repeated ones stay', () => {
  const url = new URL('https://a.example/p?id=1&id=2&webview=false#part');
  const { href } = addQuery(url, { webview: 'true', a_t: 'b c' });
  expect(href).toBe('https://a.example/p?webview=false&a_t=b+c&id=1&id=2#part');
});

test.each([
  ['https://a.example/files/q3%20report.pdf?sig=1', 'q3 report.pdf'],
  ['https://a.example/files/..%2F..%2Fetc%2Fpasswd', 'passwd'],
  ['https://a.example/files/..%5Cboot.ini', 'boot.ini'],
  ['https://a.example/100%', '100%'],
  ['https://a.example/Invoice%E2%80%AEfdp.exe', 'Invoicefdp.exe'],
  ['https://a.example/files/%2E%2E', undefined],
  ['https://a.example/files/', undefined],
])('the download of %s is named %s', (url, name) => {
  expect(downloadFileName(url)).toBe(name);
});

test.each([
  [' www.a.example/p ', 'https://www.a.example/p'],
  ['mailto:help@a.example', 'mailto:help@a.example'],
  ['javascript:alert(1)', undefined],
])('the typed link %s opens %s', (link, url) => {
  expect(safeTypedUrl(link)?.href).toBe(url);
});
