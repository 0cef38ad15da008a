/** What a filter does in this part, and how often it goes through all points of the picture for that. */
export function stepsOf(part: Element): number {
  if (!part.localName.startsWith('fe')) return 0;
  const read = (name: string) =>
    Math.max(...(part.getAttribute(name) ?? '').split(/[\s,]+/).map((one) => Number(one) || 0));
  const octaves = part.localName === 'feTurbulence' ? Math.max(read('numOctaves'), 1) : 0;
  const own = isLight.test(part.localName) ? 0.2 : 1;
  return own + octaves * 10 + read('radius') + read('order') ** 2;
}

/** Each point by itself, without a look at those around. */
const isLight = /^fe(Blend|Color|Component|Composite|Flood|Func|Merge|Offset)/;

/** The filters that an attribute or a style brings itself, such as "blur(9px)". Others are parts, with a name. */
export function filtersIn(written: string): number {
  const filters = written.replace(/\/\*.*?\*\//gs, '').matchAll(/filter\s*:([^;]*)/gi);
  return [...filters].reduce(
    (sum, [, value = '']) => sum + value.replace(/url\(/gi, '').split('(').length - 1,
    0,
  );
}
