import { useCallback, useState } from 'react';
import { previewText } from '#/core/format/truncate';
import { text } from '#/messages/text';
import styles from './ReadMoreText.module.css';

/** Shows two lines of a text until the user expands it. */
export function ReadMoreText({ children }: { readonly children: string }) {
  const [isLong, setLong] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const measure = useCallback((textElement: HTMLElement | null) => {
    if (!textElement) return;
    const observer = new ResizeObserver(() => {
      // Tolerate half a line, because descenders also increase the height.
      const line = textElement.clientHeight / 2;
      setLong(textElement.scrollHeight > textElement.clientHeight + line / 2);
    });
    observer.observe(textElement);
    return () => observer.disconnect();
  }, []);
  const preview = previewText(children);
  return (
    <div className={styles.text} dir="auto">
      <p ref={measure} className={isOpen ? undefined : styles.preview}>
        {isOpen ? children : preview}
      </p>
      {!isOpen && (isLong || preview !== children) && (
        <button type="button" className={styles.more} onClick={() => setOpen(true)}>
          {text('show_more')}
        </button>
      )}
    </div>
  );
}
