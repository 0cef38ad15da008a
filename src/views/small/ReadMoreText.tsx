import { useCallback, useState } from 'react';
import { previewText } from '#/core/format/truncate';
import { text } from '#/messages/text';
import styles from './ReadMoreText.module.css';

/** A text of which only two lines show until the user opens it. */
export function ReadMoreText({ children }: { readonly children: string }) {
  const [isLong, setLong] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const measure = useCallback((textElement: HTMLElement | null) => {
    if (!textElement) return;
    const observer = new ResizeObserver(() => {
      // Letters that hang below their line make the text a little higher, too.
      const line = textElement.clientHeight / 2;
      setLong(textElement.scrollHeight > textElement.clientHeight + line / 2);
    });
    observer.observe(textElement);
    return () => observer.disconnect();
  }, []);
  const beginning = previewText(children);
  return (
    <div className={styles.words} dir="auto">
      <p ref={measure} className={isOpen ? undefined : styles.short}>
        {isOpen ? children : beginning}
      </p>
      {!isOpen && (isLong || beginning !== children) && (
        <button type="button" className={styles.more} onClick={() => setOpen(true)}>
          {text('show_more')}
        </button>
      )}
    </div>
  );
}
