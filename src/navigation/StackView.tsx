import { IonNav } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { reportBug } from '#/core/logging/reportBug';
import { sleep } from '#/core/sleep';
import { SECOND_TAP_MILLISECONDS } from '#/views/popup/useTapDelay';
import type { OpenPage, PageStack } from './pageStack';
import { PageView } from './pages/PageView';
import { loadView, pageEntry } from './pages/pageTable';

/** Draws a stack of pages, with the toolkit's transitions and its swipe back. */
export function StackView({ stack }: { readonly stack: PageStack }) {
  const nav = useRef<HTMLIonNavElement>(null);
  useEffect(() => (nav.current ? syncIonicPages(nav.current, stack) : undefined), [stack]);
  return <IonNav ref={nav} />;
}

const pageElement = (page: OpenPage) => () => <PageView page={page} />;

const MAX_CODE_WAIT_MS = 100;

/** So that pages move in as a whole. The code of one that takes longer comes after its empty frame. */
function preloadView(pages: readonly OpenPage[]): Promise<unknown> {
  const views = pages.flatMap(({ route }) => pageEntry(route)?.page ?? []);
  const fetched = Promise.allSettled<unknown>(views.map((view) => loadView<unknown>(view)));
  return Promise.race([fetched, sleep(MAX_CODE_WAIT_MS)]);
}

/**
 * Brings the toolkit's pages in step with the stack, one change after the other. Pages that stay are
 * left alone: new ones open above them, and what lies between closes behind those.
 */
function syncIonicPages(nav: HTMLIonNavElement, stack: PageStack): () => void {
  let visiblePages: readonly OpenPage[] = [];
  let promise = Promise.resolve();
  let stopped = false;
  let latestMove: Promise<unknown> | undefined;

  /**
   * The second tap of an impatient finger isn't for the page that has come under it. A second press by
   * keyboard would still meet the page that is being left.
   */
  function blockTapsDuring(move: Promise<unknown>): void {
    const closingPage = nav.lastElementChild;
    const hold = (event: MouseEvent) => {
      if (!(event.target instanceof Node && closingPage?.contains(event.target))) return;
      event.preventDefault();
      event.stopPropagation();
    };
    nav.addEventListener('click', hold, true);
    nav.style.pointerEvents = 'none';
    latestMove = move;
    void Promise.allSettled([move, sleep(SECOND_TAP_MILLISECONDS)]).then(() => {
      nav.removeEventListener('click', hold, true);
      if (latestMove === move) nav.style.removeProperty('pointer-events');
    });
  }

  async function applyNextChange(): Promise<void> {
    // The page below may have waited for the answer of one that closes, to close as well: both go in one move.
    if (stack.pages.value.length < visiblePages.length) {
      const answered = sleep(0);
      blockTapsDuring(answered);
      await answered;
    }
    const targetPages = stack.pages.value;
    if (stopped || targetPages === visiblePages) return;
    const unchangedCount = visiblePages.filter((page, index) => page === targetPages[index]).length;
    const removedCount = visiblePages.length - unchangedCount;
    const newPages = targetPages.slice(unchangedCount).map(pageElement);
    visiblePages = targetPages;
    if (unchangedCount === 0) {
      await preloadView(targetPages);
      return void (await nav.setPages(newPages, { animated: false }));
    }
    // The toolkit doesn't wait for React: on a slow phone it would move an empty page in.
    const viewIsReady = async () => targetPages.at(-1)?.isRendered.waitUntil(Boolean);
    const moving = preloadView(targetPages.slice(unchangedCount)).then(() =>
      newPages.length > 0
        ? nav.insertPages(-1, newPages, { viewIsReady })
        : nav.popTo(unchangedCount - 1),
    );
    blockTapsDuring(moving);
    await moving;
    if (newPages.length > 0 && removedCount > 0)
      await nav.removeIndex(unchangedCount, removedCount);
  }

  /** A swipe back has closed a page without asking. */
  async function handleSwipeBack(): Promise<void> {
    const length = await nav.getLength();
    if (stopped || length === 0 || length >= visiblePages.length) return;
    const isLatest = visiblePages === stack.pages.value;
    visiblePages = visiblePages.slice(0, length);
    if (!isLatest) return;
    stack.truncate(length);
    // With the page, others below it may have closed, which the toolkit has yet to learn.
    if (stack.pages.value.length === length) visiblePages = stack.pages.value;
  }

  const afterwards = (action: () => Promise<void>) => () => {
    promise = promise.then(action).catch(reportBug);
    stack.transitions = promise;
  };
  const update = afterwards(applyNextChange);
  const listen = afterwards(handleSwipeBack);

  nav.addEventListener('ionNavDidChange', listen);
  const unsubscribe = stack.pages.subscribe(update);
  update();
  return () => {
    stopped = true;
    unsubscribe();
    nav.removeEventListener('ionNavDidChange', listen);
  };
}
