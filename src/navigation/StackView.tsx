import { IonNav } from '@ionic/react';
import { useEffect, useRef } from 'react';
import { pause } from '#/core/pause';
import { reportBug } from '#/core/state/reportBug';
import { SECOND_TAP_MILLISECONDS } from '#/views/popup/useArrival';
import type { OpenPage, PageStack } from './pageStack';
import { PageView } from './pages/PageView';
import { entryOf, fetchView } from './pages/pageTable';

/** Draws a stack of pages, with the toolkit's transitions and its swipe back. */
export function StackView({ stack }: { readonly stack: PageStack }) {
  const nav = useRef<HTMLIonNavElement>(null);
  useEffect(() => (nav.current ? keepInStep(nav.current, stack) : undefined), [stack]);
  return <IonNav ref={nav} />;
}

const viewOf = (page: OpenPage) => () => <PageView page={page} />;

const LONGEST_WAIT = 100;

/** So that pages move in as a whole. The code of one that takes longer comes after its empty frame. */
function fetchCode(pages: readonly OpenPage[]): Promise<unknown> {
  const views = pages.flatMap(({ route }) => entryOf(route)?.page ?? []);
  const fetched = Promise.allSettled<unknown>(views.map((view) => fetchView<unknown>(view)));
  return Promise.race([fetched, pause(LONGEST_WAIT)]);
}

/**
 * Brings the toolkit's pages in step with the stack, one change after the other. Pages that stay are
 * left alone: new ones open above them, and what lies between closes behind those.
 */
function keepInStep(nav: HTMLIonNavElement, stack: PageStack): () => void {
  let shown: readonly OpenPage[] = [];
  let work = Promise.resolve();
  let stopped = false;
  let latestMove: Promise<unknown> | undefined;

  /**
   * The second tap of an impatient finger isn't for the page that has come under it. A second press by
   * keyboard would still meet the page that is being left.
   */
  function holdTaps(move: Promise<unknown>): void {
    const left = nav.lastElementChild;
    const hold = (press: MouseEvent) => {
      if (!(press.target instanceof Node && left?.contains(press.target))) return;
      press.preventDefault();
      press.stopPropagation();
    };
    nav.addEventListener('click', hold, true);
    nav.style.pointerEvents = 'none';
    latestMove = move;
    void Promise.allSettled([move, pause(SECOND_TAP_MILLISECONDS)]).then(() => {
      nav.removeEventListener('click', hold, true);
      if (latestMove === move) nav.style.removeProperty('pointer-events');
    });
  }

  async function step(): Promise<void> {
    // The page below may have waited for the answer of one that closes, to close as well: both go in one move.
    if (stack.pages.value.length < shown.length) {
      const answered = pause(0);
      holdTaps(answered);
      await answered;
    }
    const wanted = stack.pages.value;
    if (stopped || wanted === shown) return;
    const kept = shown.filter((page, index) => page === wanted[index]).length;
    const gone = shown.length - kept;
    const added = wanted.slice(kept).map(viewOf);
    shown = wanted;
    if (kept === 0) {
      await fetchCode(wanted);
      return void (await nav.setPages(added, { animated: false }));
    }
    // The toolkit doesn't wait for React: on a slow phone it would move an empty page in.
    const viewIsReady = async () => wanted.at(-1)?.isDrawn.until(Boolean);
    const moving = fetchCode(wanted.slice(kept)).then(() =>
      added.length > 0 ? nav.insertPages(-1, added, { viewIsReady }) : nav.popTo(kept - 1),
    );
    holdTaps(moving);
    await moving;
    if (added.length > 0 && gone > 0) await nav.removeIndex(kept, gone);
  }

  /** A swipe back has closed a page without asking. */
  async function learn(): Promise<void> {
    const length = await nav.getLength();
    if (stopped || length === 0 || length >= shown.length) return;
    const isLatest = shown === stack.pages.value;
    shown = shown.slice(0, length);
    if (!isLatest) return;
    stack.keep(length);
    // With the page, others below it may have closed, which the toolkit has yet to learn.
    if (stack.pages.value.length === length) shown = stack.pages.value;
  }

  const afterwards = (act: () => Promise<void>) => () => {
    work = work.then(act).catch(reportBug);
    stack.settled = work;
  };
  const follow = afterwards(step);
  const listen = afterwards(learn);

  nav.addEventListener('ionNavDidChange', listen);
  const unsubscribe = stack.pages.subscribe(follow);
  follow();
  return () => {
    stopped = true;
    unsubscribe();
    nav.removeEventListener('ionNavDidChange', listen);
  };
}
