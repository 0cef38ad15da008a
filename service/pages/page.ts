import type { CurrentLanguage } from '#/messages/appMessages';
import { escapeText } from '../markup';
import { followApp } from './look/followApp';
import { readOut } from './look/readOut';
import { speakAsApp } from './look/speakAsApp';
import { style } from './look/style';
import { pointOutMissing } from './pointOutMissing';

type Language = Pick<CurrentLanguage, 'tag' | 'direction'>;

interface PageOptions {
  readonly status?: number;
  /** Of a page that speaks every language of the app. The others are in English. */
  readonly language?: Language;
  /** It tells what came of a form, which a screen reader is to read out. */
  readonly isNews?: boolean;
  /** The page brings its own bar, with this way back. The others open below one of the app's. */
  readonly wayBack?: string;
  /** Functions that run in the visitor's browser. Each has to stand alone. */
  readonly scripts?: readonly (() => void)[];
}

export const notFound = (content = '') => page('Page not found', content, { status: 404 });

const english: Language = { tag: 'en', direction: 'ltr' };

/** A page of the company's website. The content is markup; texts in it have passed `escapeText`. */
export function page(title: string, content: string, options: PageOptions = {}): Response {
  const { status = 200, language = english, wayBack, isNews } = options;
  const scripts = [...(options.scripts ?? []), pointOutMissing, readOut];
  const inHead = options.language ? [followApp, speakAsApp] : [followApp];
  // Some content brings its heading along.
  const heading = content.includes('id="title"')
    ? ''
    : `<h1 id="title"${isNews ? ' tabindex="-1"' : ''}>${escapeText(title)}</h1>`;
  const body = wayBack
    ? `<header class="bar">${wayBack}${heading}</header><main aria-labelledby="title">${content}</main>`
    : `<main aria-labelledby="title">${heading}${content}</main>`;
  return new Response(
    `<!doctype html><html lang="${language.tag}" dir="${language.direction}"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1, viewport-fit=cover, interactive-widget=resizes-content"><title>${escapeText(title)}</title><link rel="icon" href="/icon.svg"><style>${style}</style>${inHead.map((script) => `<script>try{(${script})()}catch{}</script>`).join('')}<body>${body}${scripts.map((script) => `<script>(${script})()</script>`).join('')}</html>`,
    {
      status,
      headers: {
        'content-type': 'text/html; charset=utf-8',
        'cache-control': 'no-store',
        // The address of a page can hold the session token.
        'referrer-policy': 'no-referrer',
      },
    },
  );
}
