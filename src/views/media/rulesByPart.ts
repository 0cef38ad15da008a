/** More than any program writes for one picture. */
const MOST_MATCHES = 2_000_000;

/** Another part such as a pattern, dashes or a filter. */
const naming = /url\("#|dasharray|filter/;
/** A ground of its own, on which a part is drawn before it is laid over the others. */
const layering = /[^-]opacity|blend|isolation/;
/** States that a picture in an `<img>` never has: it can't be pointed at. */
const isNever = /^[^,]*:(hover|focus|active)[^,]*$/;

/**
 * The rules in a vector picture's style sheets that make parts costly, by those that follow them. Nothing
 * where the sheets could hide some, or take long themselves.
 */
export function rulesByPart(drawing: Document): ReadonlyMap<Element, string[]> | undefined {
  const found = new Map<Element, string[]>();
  const text = [...drawing.querySelectorAll('style')].map((sheet) => sheet.textContent).join('\n');
  const linked = [...drawing.childNodes].filter((node) => node instanceof ProcessingInstruction);
  const isElsewhere = text.includes('@import') || linked.length > 0;
  if (isElsewhere && /data:/i.test(text + linked.map(({ nodeValue }) => nodeValue)))
    return undefined;
  const canHide = /url\(|\\|dasharray|filter/i.test(text);

  const sheet = new CSSStyleSheet();
  sheet.replaceSync(text);
  const parts = drawing.getElementsByTagName('*').length;
  let matches = 0;
  const waiting = [...sheet.cssRules];
  for (const rule of waiting) {
    const inside = 'cssRules' in rule ? [...(rule.cssRules as CSSRuleList)] : [];
    // A value with a name of its own may be used anywhere.
    if (canHide && /[{;]\s*--/.test(rule.cssText)) return undefined;
    if (!(rule instanceof CSSStyleRule)) {
      const isMoving = rule instanceof CSSKeyframesRule || inside.length === 0;
      if (isMoving && naming.test(rule.cssText)) return undefined;
      if (!isMoving) waiting.push(...inside);
      continue;
    }
    const { selectorText } = rule;
    matches += parts * effortOf(selectorText);
    if (matches > MOST_MATCHES) return undefined;
    const isNaming = naming.test(rule.cssText);
    if (!isNaming && (!layering.test(rule.cssText) || isNever.test(selectorText))) continue;
    matches += parts;
    // Other selectors, and rules within this one, are not looked into: drawing programs hardly write such.
    const isPlain = /^[\w\s.,#*>-]{1,5000}$/.test(selectorText) && inside.length === 0;
    if (!isPlain || matches > MOST_MATCHES) return undefined;
    for (const element of drawing.querySelectorAll(selectorText)) {
      found.set(element, [...(found.get(element) ?? []), rule.style.cssText]);
    }
  }
  return found;
}

/** A browser finds classes and ids at once. For anything else it looks at the parts, and around them. */
function effortOf(selector: string): number {
  if (/^[.#][\w-]+(,\s*[.#][\w-]+)*$/.test(selector)) return 0;
  return selector.length / 20 + (/:(has|is|where|not|nth)/.test(selector) ? 20 : 0);
}
