/*
 * Compares the exact markup that sanitizeSvg returns for small drawings, and checks that it throws
 * for drawings that are short to write but slow to render. The limit is a running count of 60,000,
 * to which expanded copies, texts, layers and inherited gradients add more than their own
 * characters. The last two groups repeat broken input up to 100,000 characters, as many as the
 * bytes that sanitizeSvgFile accepts.
 */
import { expect, test } from 'vitest';
import { sanitizeSvg } from './sanitizeSvg';

/**
 * Also builds the expected markup: sanitizeSvg drops the `xmlns` of the input and inserts its own
 * right after `<svg`, so the attributes come in the same order.
 */
const svg = (inside: string, attributes = '') =>
  `<svg xmlns="http://www.w3.org/2000/svg"${attributes}>${inside}</svg>`;

// In the style sheet case, the id rule comes first in the sheet but last in the result, because
// the styles for the element name, the classes and the id are joined in this order. The later
// `fill:red` therefore wins over `fill:blue`.
test.each([
  [
    'namespaces, comments and entities of drawing programs',
    `<?xml version="1.0"?><!DOCTYPE svg [<!ENTITY ns "http://www.w3.org/2000/svg">]>
    <svg:svg xmlns:svg="&ns;" viewBox="0 0 9 9"><!-- <path/> --><x:view/><svg:path d='M0 0h9' x:d="M1 1"/></svg:svg>`,
    '<path d="M0 0h9"></path>',
    ' viewBox="0 0 9 9"',
  ],
  [
    'style sheets, with each rule once and in the order of specificity',
    svg(
      '<style><![CDATA[#a{fill:red}.b,.c,.c{fill:blue;filter:url(#f)}@media print{.c{fill:none}}path{stroke:url(#g)}]]></style><path id="a" class="b c"/>',
    ),
    '<path style="stroke:url(#g);fill:blue;fill:red;"></path>',
  ],
  [
    'repeated elements',
    svg('<defs><path id="p" d="M0 0h9"/></defs><use xlink:href="#p" x="5"/>'),
    '<defs></defs><g x="5" transform=" translate(5 0)"><path d="M0 0h9"></path></g>',
  ],
  [
    'clip paths and gradients that refer to others',
    svg(
      `<rect id="r"/><clipPath id="c"><use href="#r"/></clipPath><radialGradient id="h"><stop/></radialGradient>
      <linearGradient id="g" href="#h"/><path clip-path="url(#c)" fill="url(#g)"/>`,
    ),
    '<rect></rect><clipPath id="c"><rect></rect></clipPath><radialGradient id="h"><stop></stop></radialGradient><linearGradient id="g" href="#h"></linearGradient><path clip-path="url(#c)" fill="url(#g)"></path>',
  ],
  [
    'scripts, external resources and unsupported elements',
    svg(
      `<script>x()</script><foreignObject><p/></foreignObject><image href="data:image/svg+xml,x"/><mask id="m"/>
      <path onclick="x()" mask="url(#m)" fill="url(https://a.example)" style="filter:blur(9px);fill:u\\rl(x)"/><text>a &amp; b &lt; c</text>`,
    ),
    '<path></path><text font-family="sans-serif">a &amp; b &lt; c</text>',
  ],
])('sanitizes %s', (_, picture, inside, attributes = '') => {
  const result = sanitizeSvg(picture)?.replace(/>\s+</g, '><');
  expect(result).toBe(svg(inside, attributes));
});

/** Nested copies: less than 1,000 characters that expand to a billion elements. */
const copies = Array.from({ length: 9 }, (_, level) => {
  // `replace` fills in the number before `repeat` copies the element, since it changes only the
  // first match. Each group uses the one below it ten times, so `a9` expands to 10⁹ copies of
  // `a0`.
  return `<g id="a${level + 1}">${'<use href="#a_"/>'.replace('_', String(level)).repeat(10)}</g>`;
});
const circle = '<circle r="99" stroke="red"/>';
const rotation =
  '<animateTransform attributeName="transform" type="rotate" from="0" to="360" dur="3s"/>';

// Each character of a text and each layer counts 200, so 400 transparent groups add 80,000, as do
// 200 emoji of two UTF-16 units each. The 70,000 spaces collapse into one, but their original
// length counts too. An ideographic space in its own `<tspan>` costs 1 + (1 + 4) × 200 = 1,001.
test.each([
  ['nested copies', `<path id="a0" d="M0 0h1"/>${copies.join('')}`],
  ['an element that contains itself', '<g id="a"><use href="#a"/></g>'],
  ['a clip path that refers to itself', '<clipPath id="a"><path clip-path="url(#a)"/></clipPath>'],
  [
    'a complex clip path that many elements use',
    `<clipPath id="a"><path d="${'M1 1'.repeat(1_000)}"/></clipPath>${'<path clip-path="url(#a)"/>'.repeat(20)}`,
  ],
  [
    'a complex gradient that many elements inherit',
    `<linearGradient id="a">${'<stop/>'.repeat(50)}</linearGradient><g fill="url(#a)">${circle.repeat(100)}</g>`,
  ],
  [
    'hundreds of transparent groups',
    `${'<g opacity=".9">'.repeat(400)}${circle}${'</g>'.repeat(400)}`,
  ],
  ['hundreds of rotating elements', `<g>${rotation}${circle.repeat(500)}</g>`],
  ['a very long path', `<path stroke="red" d="${'M1 1'.repeat(50_000)}"/>`],
  ['hundreds of large emoji', `<text font-size="900">${'🎉'.repeat(200)}</text>`],
  ['a very long text', `<text>${'a'.repeat(10_000)}</text>`],
  ['thousands of spaces', `<text>${' '.repeat(70_000)}</text>`],
  ['a font for each space', `<text>${'<tspan font-size="9">\u3000</tspan>'.repeat(100)}</text>`],
  ['hundreds of nested SVGs', '<svg>'.repeat(400) + '</svg>'.repeat(400)],
])('rejects %s', (_, inside) => {
  // Expanding an element that contains itself never ends, so either the count or the call stack
  // may stop it first.
  expect(() => sanitizeSvg(svg(inside))).toThrow(/too long|call stack/);
});

// `<title>` is filtered out before the first shape is picked, so it doesn't take the place of the
// path.
test('removes fonts and additional shapes of a clip path', () => {
  const letters = '<text font-family="A,B" x="1ex" style="font-family:C;stroke-width:1lh">a</text>';
  const clip = '<clipPath id="c"><title/><path d="M0.123456 1"/><path d="M9 9"/></clipPath>';
  expect(sanitizeSvg(svg(letters + clip))).toBe(
    svg(
      '<text font-family="sans-serif">a</text><clipPath id="c"><path d="M0.123 1"></path></clipPath>',
    ),
  );
});

test('allows hundreds of elements without animations', () => {
  // Each circle counts 37, so 500 make 18,500. An animation adds another 52,000, which is why the
  // same circles are rejected when they rotate.
  expect(sanitizeSvg(svg(circle.repeat(500)))).toContain('<circle');
});

test.each(['<', '<!--', '<a ', '<g>', `<a "<a '`, '<svg a'])(
  'quickly rejects a file that only repeats "%s"',
  (text) => {
    // `repeat` drops the fraction, such as 33,333.3 for a text of three characters.
    expect(() => sanitizeSvg(text.repeat(100_000 / text.length))).toThrow();
  },
);

test.each(['a\r', '{', '@a{b{', '@', '/*'])(
  'quickly parses a style sheet that only repeats "%s"',
  (text) => {
    const sheet = text.repeat(100_000 / text.length);
    // None of the repeated texts yields an allowed declaration, and `<style>` itself is dropped,
    // so only the empty root remains.
    expect(sanitizeSvg(svg(`<style>${sheet}</style>`))).toBe(svg(''));
  },
);
