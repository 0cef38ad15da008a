import type { Page } from '@playwright/test';

/**
 * Simulates Chrome's page translation, which replaces each text node with an element. The text
 * stays the same, so that tests can find it.
 */
export const translatePage = (page: Page) =>
  page.addInitScript(() => {
    const translate = () => {
      const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
      const results: Node[] = [];
      while (texts.nextNode()) results.push(texts.currentNode);
      for (const text of results) {
        if (text.parentElement?.closest('font, script, style, textarea, [translate=no]')) continue;
        const translation = document.createElement('font');
        translation.append(document.createElement('font'));
        translation.firstElementChild?.append(text.textContent ?? '');
        (text as Text).replaceWith(translation);
      }
    };
    addEventListener('DOMContentLoaded', () => {
      translate();
      const changes = { childList: true, characterData: true, subtree: true };
      new MutationObserver(translate).observe(document.body, changes);
    });
  });
