import { useMemo } from 'react';
import styles from './HighlightedHit.module.css';

/**
 * Renders the text of a search result. The backend returns HTML with a `span` around each match. The rest
 * is untrusted, so only text and these marks are rendered.
 */
export function HighlightedHit({ html }: { readonly html: string }) {
  const ranges = useMemo(() => parseHighlights(html), [html]);
  return (
    <bdi className={styles.text}>
      {ranges.map(({ text, isMarked }, index) => {
        const Tag = isMarked ? 'mark' : 'span';
        // biome-ignore lint/suspicious/noArrayIndexKey: the text never changes
        return <Tag key={index}>{text}</Tag>;
      })}
    </bdi>
  );
}

/** Parses the HTML. `DOMParser` neither loads resources nor runs scripts. */
function parseHighlights(html: string) {
  const parsedHtml = new DOMParser().parseFromString(html, 'text/html');
  // Add a space after each line, since the elements are removed.
  for (const line of parsedHtml.querySelectorAll('br, div, li, p')) line.after(' ');
  const texts = parsedHtml.createTreeWalker(parsedHtml.body, NodeFilter.SHOW_TEXT);
  const ranges = [];
  while (texts.nextNode()) {
    const { textContent, parentElement } = texts.currentNode;
    ranges.push({ text: textContent, isMarked: parentElement?.localName === 'span' });
  }
  return ranges;
}
