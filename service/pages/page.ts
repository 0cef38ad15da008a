import type { CurrentLanguage } from '#/messages/appMessages';
import { escapeText } from '../markup';
import { announceNews } from './appearance/announce-news';
import { applyAppColorScheme } from './appearance/apply-app-color-scheme';
import { applyAppLanguage } from './appearance/apply-app-language';
import { style } from './appearance/style';
import { showMissingFields } from './show-missing-fields';

type Language = Pick<CurrentLanguage, 'tag' | 'direction'>;

interface PageOptions {
  readonly status?: number;
  /** The language of a translated page. All others are in English. */
  readonly language?: Language;
  /** Whether the title is the result of a form, which screen readers should announce. */
  readonly isFormResult?: boolean;
  /** The back arrow of a page with its own bar. For other pages, the app shows a bar. */
  readonly backLink?: string;
  /** Functions that run in the browser. They can't refer to anything outside themselves. */
  readonly scripts?: readonly (() => void)[];
}

export const notFound = (content = '') => createPage('Page not found', content, { status: 404 });

const english: Language = { tag: 'en', direction: 'ltr' };

/** Returns a web page. The content is HTML, so texts in it must be escaped with `escapeText`. */
export function createPage(title: string, content: string, options: PageOptions = {}): Response {
  const { status = 200, language = english, backLink, isFormResult } = options;
  const scripts = [...(options.scripts ?? []), showMissingFields, announceNews];
  const inHead = options.language ? [applyAppColorScheme, applyAppLanguage] : [applyAppColorScheme];
  // Some content includes the title.
  const heading = content.includes('id="title"')
    ? ''
    : `<h1 id="title"${isFormResult ? ' tabindex="-1"' : ''}>${escapeText(title)}</h1>`;
  const body = backLink
    ? `<header class="bar">${backLink}${heading}</header><main aria-labelledby="title">${content}</main>`
    : `<main aria-labelledby="title">${heading}${content}</main>`;
  return new Response(
    `<!doctype html><html lang="${language.tag}" dir="${language.direction}"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover, interactive-widget=resizes-content"><title>${escapeText(title)}</title><link rel="icon" href="/icon.svg"><style>${style}</style>${inHead.map((script) => `<script>try{(${script})()}catch{}</script>`).join('')}<body>${body}${scripts.map((script) => `<script>(${script})()</script>`).join('')}</html>`,
    {
      status,
      headers: {
        'content-type': 'text/html; charset=utf-8',
        'cache-control': 'no-store',
        // The URL of a page may contain the session token, which other websites must not receive.
        'referrer-policy': 'no-referrer',
      },
    },
  );
}
