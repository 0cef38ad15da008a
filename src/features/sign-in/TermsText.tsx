/*
 * Shows the sentence about accepting the terms, with links to two pages of the public site.
 */
import type { MouseEvent } from 'react';
import { publicSite } from '#/core/config/environment';
import { text } from '#/messages/text';
import { openWebsite } from './openWebsite';
import styles from './TermsText.module.css';

export function TermsText() {
  return (
    <p className={styles.terms}>
      {text('by_continuing_you_accept')}
      <LegalPage path="terms-of-use" title={text('terms_and_conditions')} />
      <span className={styles.and}>{text('and')}</span>
      <LegalPage path="privacy-policy" title={text('privacy_policy')} />
    </p>
  );
}

function LegalPage({ path, title }: { readonly path: string; readonly title: string }) {
  // The path is appended as it is, so `publicSite()` has to end with a slash.
  const url = `${publicSite()}${path}`;
  const openPage = (event: MouseEvent) => {
    // Keeps the link from navigating the app itself. `openWebsite` opens the page in the browser
    // instead.
    event.preventDefault();
    void openWebsite(url);
  };
  return (
    <a href={url} className={styles.page} onClick={openPage}>
      {title}
    </a>
  );
}
