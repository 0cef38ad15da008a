import { useMemo } from 'react';
import styles from './FoundText.module.css';

/**
 * What was found, as the service sends it: HTML in which a "span" stands around each wanted word. The
 * rest is other people's, so nothing but the words and these marks gets onto the page.
 */
export function FoundText({ html }: { readonly html: string }) {
  const stretches = useMemo(() => stretchesOf(html), [html]);
  return (
    <bdi className={styles.text}>
      {stretches.map(({ text, isMarked }, place) => {
        const Stretch = isMarked ? 'mark' : 'span';
        // biome-ignore lint/suspicious/noArrayIndexKey: a text never changes
        return <Stretch key={place}>{text}</Stretch>;
      })}
    </bdi>
  );
}

/** The parser makes a document that loads nothing and runs nothing. */
function stretchesOf(html: string) {
  const found = new DOMParser().parseFromString(html, 'text/html');
  // Without these elements, one line would run into the next.
  for (const line of found.querySelectorAll('br, div, li, p')) line.after(' ');
  const texts = found.createTreeWalker(found.body, NodeFilter.SHOW_TEXT);
  const stretches = [];
  while (texts.nextNode()) {
    const { textContent, parentElement } = texts.currentNode;
    stretches.push({ text: textContent, isMarked: parentElement?.localName === 'span' });
  }
  return stretches;
}
