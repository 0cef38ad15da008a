import type { Page } from '@playwright/test';

/**
 * Plays a browser that translates all pages: as Chrome does, it takes each text out and puts an element of
 * its own there. The words stay the same, so that a journey finds them.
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
