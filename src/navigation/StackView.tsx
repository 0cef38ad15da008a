import { IonNav } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { PageView } from './PageView';
import type { OpenPage, PageStack } from './pageStack';

/** Draws a stack of pages, with the toolkit's transitions and its swipe back. */
export function StackView({ stack }: { readonly stack: PageStack }) {
  const nav = useRef<HTMLIonNavElement>(null);
  useEffect(() => (nav.current ? keepInStep(nav.current, stack) : undefined), [stack]);
  return <IonNav ref={nav} />;
}

const viewOf = (page: OpenPage) => () => <PageView page={page} />;

/**
 * Brings the toolkit's pages in step with the stack, one change after the other: a page too many is
 * popped, a new one on top pushed, anything else set anew while kept pages stay as they are.
 */
function keepInStep(nav: HTMLIonNavElement, stack: PageStack): () => void {
  let shown: readonly OpenPage[] = [];
  let work = Promise.resolve();
  let stopped = false;

  async function step(): Promise<void> {
    const wanted = stack.pages.value;
    if (stopped || wanted === shown) return;
    const kept = shown.filter((page, index) => page === wanted[index]).length;
    const before = shown;
    shown = wanted;
    if (kept === wanted.length && kept === before.length - 1) await nav.pop();
    else if (kept === before.length && kept === wanted.length - 1 && kept > 0) {
      await nav.push(viewOf(wanted[kept] as OpenPage));
    } else {
      const views = await Promise.all(
        wanted.map((page, index) => (index < kept ? nav.getByIndex(index) : viewOf(page))),
      );
      // The toolkit takes pages it has made before as they are, which its types leave out.
      await nav.setPages(views as Parameters<typeof nav.setPages>[0], {
        animated: kept > 0 && wanted.length < before.length,
      });
    }
  }

  const follow = () => {
    work = work.then(step).catch(() => undefined);
  };

  /** A swipe back has closed a page without asking. */
  const listen = async () => {
    await work;
    const length = await nav.getLength();
    if (!stopped && length > 0 && length < shown.length) {
      shown = shown.slice(0, length);
      stack.keep(length);
      shown = stack.pages.value;
    }
  };

  nav.addEventListener('ionNavDidChange', listen);
  const unsubscribe = stack.pages.subscribe(follow);
  follow();
  return () => {
    stopped = true;
    unsubscribe();
    nav.removeEventListener('ionNavDidChange', listen);
  };
}
