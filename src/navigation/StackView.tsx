import { IonNav } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { reportBug } from '#/core/logging/reportBug';
import { sleep } from '#/core/sleep';
import { SECOND_TAP_MILLISECONDS } from '#/views/popup/useTapDelay';
import type { OpenPage, PageStack } from './pageStack';
import { PageView } from './pages/PageView';
import { loadView, pageEntry } from './pages/pageTable';
import styles from './StackView.module.css';

/** Renders a stack of pages with Ionic's transitions and swipe back. */
export function StackView({ stack }: { readonly stack: PageStack }) {
  const nav = useRef<HTMLIonNavElement>(null);
  useEffect(() => (nav.current ? syncIonicPages(nav.current, stack) : undefined), [stack]);
  return <IonNav ref={nav} className={styles.pages} />;
}

const pageElement = (page: OpenPage) => () => <PageView page={page} />;

const MAX_CODE_WAIT_MS = 100;

/** Loads the code of the pages first, so that they don't slide in empty. Doesn't wait for slow downloads. */
function preloadView(pages: readonly OpenPage[]): Promise<unknown> {
  const views = pages.flatMap(({ route }) => pageEntry(route)?.page ?? []);
  const loading = Promise.allSettled<unknown>(views.map((view) => loadView<unknown>(view)));
  return Promise.race([loading, sleep(MAX_CODE_WAIT_MS)]);
}

/**
 * Applies the changes of a page stack to `IonNav`, one at a time. Pages that stay open aren't touched: new
 * pages are inserted at the top first, then the closed ones below them are removed.
 */
function syncIonicPages(nav: HTMLIonNavElement, stack: PageStack): () => void {
  let visiblePages: readonly OpenPage[] = [];
  let latestTask = Promise.resolve();
  let isStopped = false;
  let latestTransition: Promise<unknown> | undefined;

  /**
   * Ignores the second tap of a double tap, which would hit the new page, and a second key press, which would
   * hit the old one.
   */
  function blockTapsDuring(transition: Promise<unknown>): void {
    const closingPage = nav.lastElementChild;
    const ignoreClick = (event: MouseEvent) => {
      if (!(event.target instanceof Node && closingPage?.contains(event.target))) return;
      event.preventDefault();
      event.stopPropagation();
    };
    nav.addEventListener('click', ignoreClick, true);
    nav.toggleAttribute('data-ignores-taps', true);
    latestTransition = transition;
    void Promise.allSettled([transition, sleep(SECOND_TAP_MILLISECONDS)]).then(() => {
      nav.removeEventListener('click', ignoreClick, true);
      if (latestTransition === transition) nav.removeAttribute('data-ignores-taps');
    });
  }

  async function applyNextChange(): Promise<void> {
    // If the page below was waiting for this result, it may close as well. Close both in one transition.
    if (stack.pages.value.length < visiblePages.length) {
      const nextTask = sleep(0);
      blockTapsDuring(nextTask);
      await nextTask;
    }
    const targetPages = stack.pages.value;
    if (isStopped || targetPages === visiblePages) return;
    const unchangedCount = visiblePages.filter((page, index) => page === targetPages[index]).length;
    const removedCount = visiblePages.length - unchangedCount;
    const newPages = targetPages.slice(unchangedCount).map(pageElement);
    visiblePages = targetPages;
    if (unchangedCount === 0) {
      await preloadView(targetPages);
      return void (await nav.setPages(newPages, { animated: false }));
    }
    // Ionic doesn't wait for React. On slow phones, it would slide in an empty page.
    const viewIsReady = async () => targetPages.at(-1)?.isRendered.waitUntil(Boolean);
    const transition = preloadView(targetPages.slice(unchangedCount)).then(() =>
      newPages.length > 0
        ? nav.insertPages(-1, newPages, { viewIsReady })
        : nav.popTo(unchangedCount - 1),
    );
    blockTapsDuring(transition);
    await transition;
    if (newPages.length > 0 && removedCount > 0)
      await nav.removeIndex(unchangedCount, removedCount);
  }

  /** Updates the stack after Ionic's swipe back has closed a page. */
  async function handleSwipeBack(): Promise<void> {
    const length = await nav.getLength();
    if (isStopped || length === 0 || length >= visiblePages.length) return;
    const isLatest = visiblePages === stack.pages.value;
    visiblePages = visiblePages.slice(0, length);
    if (!isLatest) return;
    stack.truncate(length);
    // If pages below have closed as well, the next `update` removes them from `IonNav`.
    if (stack.pages.value.length === length) visiblePages = stack.pages.value;
  }

  const enqueue = (action: () => Promise<void>) => () => {
    latestTask = latestTask.then(action).catch(reportBug);
    stack.transitions = latestTask;
  };
  const update = enqueue(applyNextChange);
  const onDidChange = enqueue(handleSwipeBack);

  nav.addEventListener('ionNavDidChange', onDidChange);
  const unsubscribe = stack.pages.subscribe(update);
  update();
  return () => {
    isStopped = true;
    unsubscribe();
    nav.removeEventListener('ionNavDidChange', onDidChange);
  };
}
