/** More than any program writes for one picture. */
const MOST_MATCHES = 2_000_000;

/**
 * The rules in a vector picture's style sheets that name another part, such as a pattern, by those that
 * follow them. Nothing where the sheets could hide some.
 */
export function rulesByPart(drawing: Document): ReadonlyMap<Element, string[]> | undefined {
  const found = new Map<Element, string[]>();
  const text = [...drawing.querySelectorAll('style')].map((sheet) => sheet.textContent).join('\n');
  const linked = [...drawing.childNodes].filter((node) => node instanceof ProcessingInstruction);
  const isElsewhere = text.includes('@import') || linked.length > 0;
  if (isElsewhere && /data:/i.test(text + linked.map(({ nodeValue }) => nodeValue)))
    return undefined;
  if (!/url\(|\\/i.test(text)) return found;

  const sheet = new CSSStyleSheet();
  sheet.replaceSync(text);
  const parts = drawing.getElementsByTagName('*').length;
  let matches = 0;
  const waiting = [...sheet.cssRules];
  for (const rule of waiting) {
    const inside = 'cssRules' in rule ? [...(rule.cssRules as CSSRuleList)] : [];
    // A value with a name of its own may be used anywhere.
    if (/[{;]\s*--/.test(rule.cssText)) return undefined;
    if (!rule.cssText.includes('url("#')) continue;
    if (!(rule instanceof CSSStyleRule)) {
      if (inside.length === 0 || rule instanceof CSSKeyframesRule) return undefined;
      waiting.push(...inside);
      continue;
    }
    matches += parts;
    // What more there is to say takes a browser its time, or comes by another way.
    const isPlain = /^[\w\s.,#*>-]{1,5000}$/.test(rule.selectorText) && inside.length === 0;
    if (!isPlain || matches > MOST_MATCHES) return undefined;
    for (const element of drawing.querySelectorAll(rule.selectorText)) {
      found.set(element, [...(found.get(element) ?? []), rule.style.cssText]);
    }
  }
  return found;
}
