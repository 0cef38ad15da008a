import type { ReactNode } from 'react';
import { safeUrl } from '#/core/urls/safeUrl';
import styles from './SafeLink.module.css';

interface SafeLinkProps {
  readonly url: string;
  readonly onTap: () => void;
  readonly children: ReactNode;
}

/** A link in untrusted text. An unsafe URL is rendered as plain text. */
export function SafeLink({ url, onTap, children }: SafeLinkProps) {
  const parsedUrl = safeUrl(url);
  if (!parsedUrl) return children;
  return (
    <a
      className={styles.link}
      href={parsedUrl.href}
      target="_blank"
      rel="noopener noreferrer"
      onClick={(event) => {
        // Don't open the card that contains the text.
        event.preventDefault();
        event.stopPropagation();
        onTap();
      }}
    >
      {children}
    </a>
  );
}
