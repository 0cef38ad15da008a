import {
  IonContent,
  IonFab,
  IonFooter,
  IonHeader,
  IonRefresher,
  IonRefresherContent,
} from '@ionic/react';
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { useGuard } from '#/core/state/useGuard';
import { ShimmerHost } from '#/views/loading/ShimmerHost';
import { Tabs, type TabsProps } from '#/views/small/Tabs';
import styles from './AppScaffold.module.css';
import { CommonAppBar } from './CommonAppBar';
import { ScrollElement } from './ScrollElement';

interface AppScaffoldProps<Tab extends string> {
  readonly children: ReactNode;
  /** Adds a bar with only this title and a back button. For other bars, use `topBar`. */
  readonly title?: string;
  readonly topBar?: ReactNode;
  /** Tabs below the bar. Selecting one scrolls the page to the top. */
  readonly tabs?: Omit<TabsProps<Tab>, 'fillsWidth'>;
  /** An `IonFabButton` in the lower corner of the page. */
  readonly floatingButton?: ReactNode;
  readonly bottomBar?: ReactNode;
  /** `canvas` is the light gray behind cards, `surface` the white of forms and lists. */
  readonly background?: 'surface' | 'canvas';
  /** Whether the content may be wider than a column of text. */
  readonly isFullWidth?: boolean;
  /** Adds pull to refresh. The spinner is visible until the promise settles. */
  readonly onRefresh?: () => Promise<unknown>;
}

/** The frame of a page: bars at the top and bottom, and scrolling content in between. */
export function AppScaffold<Tab extends string>(props: AppScaffoldProps<Tab>) {
  const { background = 'surface', title, tabs, isFullWidth, onRefresh } = props;
  const topBar = title === undefined ? props.topBar : <CommonAppBar title={title} />;
  const guard = useGuard();
  const content = useRef<HTMLIonContentElement>(null);
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  useEffect(() => {
    content.current?.getScrollElement().then(setScroller);
  }, []);
  const tab = tabs?.selected;
  useLayoutEffect(() => {
    if (tab) scroller?.scrollTo({ top: 0 });
  }, [scroller, tab]);

  return (
    <>
      {topBar && (
        <IonHeader>
          {topBar}
          {tabs && <Tabs {...tabs} fillsWidth />}
        </IonHeader>
      )}
      <IonContent
        ref={content}
        className={`${styles[background]} ${isFullWidth ? '' : styles.column}`}
      >
        {onRefresh && (
          <IonRefresher
            slot="fixed"
            // With a mouse, selecting text would pull the page down.
            disabled={!matchMedia('(pointer: coarse)').matches}
            onIonRefresh={({ target }) => guard(onRefresh, { onComplete: () => target.complete() })}
          >
            <IonRefresherContent />
          </IonRefresher>
        )}
        <ScrollElement value={scroller}>
          <ShimmerHost>{props.children}</ShimmerHost>
        </ScrollElement>
        {props.floatingButton && (
          <IonFab slot="fixed" vertical="bottom" horizontal="end">
            {props.floatingButton}
          </IonFab>
        )}
      </IonContent>
      {props.bottomBar && <IonFooter>{props.bottomBar}</IonFooter>}
    </>
  );
}
