import type { ReactNode } from 'react';
import { openableAddress } from '#/core/addresses/openableAddress';
import styles from './AddressLink.module.css';

interface AddressLinkProps {
  readonly address: string;
  readonly onTap: () => void;
  readonly children: ReactNode;
}

/** A link in other people's text. An unsafe address is drawn as plain text. */
export function AddressLink({ address, onTap, children }: AddressLinkProps) {
  const url = openableAddress(address);
  if (!url) return children;
  return (
    <a
      className={styles.link}
      href={url.href}
      target="_blank"
      rel="noopener noreferrer"
      onClick={(event) => {
        // The card around the text must not open as well.
        event.preventDefault();
        event.stopPropagation();
        onTap();
      }}
    >
      {children}
    </a>
  );
}
