import type { Call } from '../call';
import { escapeText } from '../markup';

const style = `
:root { color-scheme: light dark; --ink: #1f2a37; --soft: #64748b; --ground: #f6f7f9; --card: #fff;
  --line: #e2e8f0; --accent: #246ef6; font: 16px/1.5 system-ui, sans-serif }
@media (prefers-color-scheme: dark) { :root { --ink: #e8edf4; --soft: #9aa8ba; --ground: #10151c;
  --card: #1a212b; --line: #2b3543; --accent: #6ea0ff } }
* { box-sizing: border-box }
body { margin: 0; background: var(--ground); color: var(--ink) }
main { max-width: 44rem; margin: auto; padding: 1.25rem 1rem 3rem }
h1 { font-size: 1.5rem; line-height: 1.25; margin: .5rem 0 .25rem; text-wrap: balance }
p { margin: .25rem 0 1rem; color: var(--soft) }
a { color: var(--accent) }
.card { background: var(--card); border: 1px solid var(--line); border-radius: 14px; padding: 1rem;
  margin-block: .75rem; overflow-wrap: anywhere }
.card b { display: block }
.card small { color: var(--soft) }
.grid { display: grid; gap: .75rem; grid-template-columns: repeat(auto-fill, minmax(9.5rem, 1fr)) }
.grid .card { margin: 0 }
.tile { display: grid; place-items: center; height: 5.5rem; margin: -1rem -1rem .75rem;
  border-radius: 13px 13px 0 0; color: #fff }
.tile svg { width: 3rem; fill: currentColor }
label { display: block; margin-block: 1rem .25rem; font-weight: 600 }
label.choice { display: flex; gap: .75rem; align-items: center; min-height: 44px; margin: 0;
  font-weight: 400 }
input:not([type=radio], [type=checkbox]), textarea, select { width: 100%; min-height: 48px; padding: .6rem .8rem; font: inherit;
  color: inherit; background: var(--card); border: 1px solid var(--line); border-radius: 10px }
button, .button { display: inline-block; min-height: 48px; margin-top: 1.25rem; padding: .7rem 1.5rem;
  border: 0; border-radius: 10px; background: #246ef6; color: #fff; font: 600 1rem/1.5 system-ui;
  text-decoration: none; cursor: pointer }
button:disabled, [inert] button { opacity: .4; cursor: default }
legend { float: left; width: 100%; font-weight: 600 }
legend + * { clear: both }
.error { color: #d92d43 }
`;

/** A page of the company's website. The content is markup; texts in it have passed `escapeText`. */
export const page = (title: string, content: string, status = 200) =>
  new Response(
    `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1"><title>${escapeText(title)}</title><style>${style}</style><main aria-labelledby="title"><h1 id="title">${escapeText(title)}</h1>${content}</main></html>`,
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

/** The app closes the page when it sees this address, and shows its own start page. */
export const backToApp = ({ url }: Pick<Call, 'url'>) =>
  `<a class="button" href="/chef/home/dashboard${escapeText(url.search)}">Back to the app</a>`;
