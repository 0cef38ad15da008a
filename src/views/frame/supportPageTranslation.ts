/** The element that replaces each translated text node. */
const translations = new WeakMap<Node, ChildNode>();
/** Translations that already belong to a text node. */
const knownTranslations = new WeakSet<Node>();

/**
 * Keeps React working while the browser translates the page. Browsers replace text nodes with their
 * own elements. React would throw when it removes such a node, and its updates would stay
 * invisible.
 *
 * This function redirects DOM changes to the translated elements. If a text changes, it restores
 * the original node, which the browser then translates again.
 */
export function supportPageTranslation(): void {
  const observer = new MutationObserver((changes) => {
    for (const change of changes) {
      if (change.type === 'characterData') restoreText(change.target as Text);
      // Remove the translation if React moves the text, or if the browser shows the original again.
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
  Node.prototype.insertBefore = function <T extends Node>(node: T, nextSibling: Node | null): T {
    return insertBefore.call(this, node, nextSibling && visibleChild(this, nextSibling)) as T;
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

/** Returns the child, or the element that replaces it if the browser has translated it. */
function visibleChild(parent: Node, child: Node): Node | null {
  if (child.parentNode === parent || !(child instanceof Text)) return child;
  let visibleNode: Node | null = translations.get(child) ?? child;
  while (visibleNode && visibleNode.parentNode !== parent) visibleNode = visibleNode.parentNode;
  return visibleNode;
}
