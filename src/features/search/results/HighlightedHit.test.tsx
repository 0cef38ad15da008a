// @vitest-environment happy-dom
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { HighlightedHit } from './HighlightedHit';

test.each([
  ['the matching words', 'Hot <span>soup</span> &amp; bread', 'Hot [soup] &amp; bread'],
  ['HTML that was typed as text', '&lt;b&gt;<span>soup</span>', '&lt;b&gt;[soup]'],
  [
    'lines separated by spaces',
    '<p>Hot <span>soup</span></p><p>and<br>bread</p>',
    'Hot [soup] and bread ',
  ],
  [
    'no other HTML from the backend',
    '<img src="x" onerror="alert(1)"><a href="javascript:alert(1)">so</a><span style="x">up</span>',
    'so[up]',
  ],
])('shows %s', (_, html, visibleText) => {
  const markup = renderToStaticMarkup(<HighlightedHit html={html} />);
  const markedText = markup
    .replace(/<mark>(.*?)<\/mark>/g, '[$1]')
    .replace(/<\/?(span|bdi)[^>]*>/g, '');
  expect(markedText).toBe(visibleText);
});
