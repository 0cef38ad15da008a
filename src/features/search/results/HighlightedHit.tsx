import { useMemo } from 'react';
import styles from './HighlightedHit.module.css';

/**
 * What was found, as the service sends it: HTML in which a "span" stands around each wanted word. The
 * rest is other people's, so nothing but the words and these marks gets onto the page.
 */
export function HighlightedHit({ html }: { readonly html: string }) {
  const ranges = useMemo(() => parseHighlights(html), [html]);
  return (
    <bdi className={styles.text}>
      {ranges.map(({ text, isMarked }, index) => {
        const Stretch = isMarked ? 'mark' : 'span';
        // biome-ignore lint/suspicious/noArrayIndexKey: a text never changes
        return <Stretch key={index}>{text}</Stretch>;
      })}
    </bdi>
  );
}

/** The parser makes a document that loads nothing and runs nothing. */
function parseHighlights(html: string) {
  const parsedHtml = new DOMParser().parseFromString(html, 'text/html');
  // Without these elements, one line would run into the next.
  for (const line of parsedHtml.querySelectorAll('br, div, li, p')) line.after(' ');
  const texts = parsedHtml.createTreeWalker(parsedHtml.body, NodeFilter.SHOW_TEXT);
  const ranges = [];
  while (texts.nextNode()) {
    const { textContent, parentElement } = texts.currentNode;
    ranges.push({ text: textContent, isMarked: parentElement?.localName === 'span' });
  }
  return ranges;
}
