/** What a translation has put in the place of a text, by that text. */
const translations = new WeakMap<Node, ChildNode>();
/** The translations that already belong to a text. */
const knownTranslations = new WeakSet<Node>();

/**
 * A browser that translates the page takes texts out and puts elements of its own there. React holds on
 * to its texts: it would fail when it takes one away or puts something before it, and a like more would
 * be written where nobody sees it. So each text is known by its translation, and comes back in the place
 * of that when it changes; the browser then translates it anew.
 */
export function supportPageTranslation(): void {
  const observer = new MutationObserver((changes) => {
    for (const change of changes) {
      if (change.type === 'characterData') restoreText(change.target as Text);
      // React has moved it, or the browser shows the original again.
      for (const node of change.addedNodes) removeTranslation(node)?.remove();
      for (const node of change.removedNodes) {
        if (!(node instanceof Text) || node.isConnected) continue;
        const { addedNodes, previousSibling, nextSibling } = change;
        const translation = [...addedNodes, previousSibling, nextSibling].find(isNewTranslation);
        if (!translation) continue;
        knownTranslations.add(translation);
        translations.set(node, translation as ChildNode);
        observer.observe(node, { characterData: true });
      }
    }
  });
  observer.observe(document.body, { childList: true, subtree: true });

  const { insertBefore, removeChild } = Node.prototype;
  Node.prototype.insertBefore = function <T extends Node>(node: T, next: Node | null): T {
    return insertBefore.call(this, node, next && visibleChild(this, next)) as T;
  };
  Node.prototype.removeChild = function <T extends Node>(node: T): T {
    const visibleNode = visibleChild(this, node);
    if (visibleNode) removeChild.call(this, visibleNode);
    return node;
  };
}

const isNewTranslation = (node: Node | null) =>
  node?.nodeName === 'FONT' && !knownTranslations.has(node);

function removeTranslation(text: Node): ChildNode | undefined {
  const translation = translations.get(text);
  translations.delete(text);
  return translation;
}

const restoreText = (text: Text) => removeTranslation(text)?.replaceWith(text);

/** The child of `parent` that shows this one: itself, unless it is a text that was translated. */
function visibleChild(parent: Node, child: Node): Node | null {
  if (child.parentNode === parent || !(child instanceof Text)) return child;
  let visibleNode: Node | null = translations.get(child) ?? child;
  while (visibleNode && visibleNode.parentNode !== parent) visibleNode = visibleNode.parentNode;
  return visibleNode;
}
