import { IonButton, IonProgressBar } from '@ionic/react';
import { openOutline } from 'ionicons/icons';
import { use, useEffect, useRef, useState } from 'react';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import { useTimeout } from '#/core/state/useTimeout';
import { text } from '#/messages/text';
import { pointUpdates } from '#/models/points/pointUpdates';
import { useLeaveGuard } from '#/navigation/useLeaveGuard';
import { Icon } from '#/views/art/Icon';
import { PaperBoat } from '#/views/art/PaperBoat';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { PageContext, usePageTitle } from '#/views/frame/PageContext';
import { EmptyState } from '#/views/loading/EmptyState';
import styles from './AppWebViewPage.module.css';
import { openNativeScreen } from './nativeScreens';
import { ScreenNotFoundPage } from './ScreenNotFoundPage';
import { useWebPage } from './useWebPage';
import { type WebPageRoute, webPageUrl } from './webPageUrl';

/** Milliseconds after which a page that is still loading gets a bar with a back button. */
const SLOW_PAGE_MS = 2000;

/** Milliseconds that the website may need for an order after the user has left the store. */
const ORDER_MS = 10_000;

interface AppWebViewPageProps extends WebPageRoute {
  readonly isAppBar: boolean;
  /** Whether to allow zooming on pages of the company's website. Other pages can always be zoomed. */
  readonly canZoom?: boolean;
  /** Whether the URL alone gives access to something valuable, such as a gift card. */
  readonly isSecret?: boolean;
  /** The title of the bar. Without it, the title of the web page is used. */
  readonly title?: string;
  /** Called for each URL that the page loads, before the app may replace the page with one of its own. */
  readonly onUrlLoaded?: (url: URL) => unknown;
  readonly close: () => void;
}

/**
 * Shows a web page inside the app. If the user navigates to something for which the app has its own page,
 * that one opens instead.
 */
export function AppWebViewPage(props: AppWebViewPageProps) {
  // Computed once, so that a new session doesn't reload a page in use.
  const [url] = useState(() => webPageUrl(props));
  return url ? <WebPageView {...props} url={url} /> : <ScreenNotFoundPage close={props.close} />;
}

function WebPageView(props: AppWebViewPageProps & { readonly url: URL }) {
  const { url, title = '', close, isSecret = false } = props;
  const isOwn = session().isBackendUrl(url);
  const container = useRef<HTMLDivElement>(null);
  const { isTopEntry } = use(PageContext);

  const page = useWebPage(url, container, {
    name: title || (isOwn ? '' : url.hostname),
    canZoom: props.canZoom || !props.isAuth,
    isTrusted: isOwn,
    isSecret,
    onClosed: close,
    async onNavigated(url) {
      // Omit the query from the log. After a sign-in on another site, it contains secret codes.
      const { origin, pathname } = url;
      const loggedUrl = isSecret ? origin : origin + pathname;
      AppLogger.info(`onUpdateVisitedHistory::: ${loggedUrl}`, 'AppWebViewPage');
      await props.onUrlLoaded?.(url);
      // A covered web page must not open other pages.
      if (!container.current || !isTopEntry() || !openNativeScreen(url)) return;
      // Hide the website's version of that page during the transition.
      container.current.style.visibility = 'hidden';
    },
  });

  const { progress, openOutside } = page;
  const visibleTitle = title || page.title;
  usePageTitle(visibleTitle);
  useLeaveGuard(progress === 'shown' && !page.isSent);

  useEffect(() => {
    if (!isOwn) return;
    return () => void setTimeout(() => pointUpdates.reload(), ORDER_MS);
  }, [isOwn]);

  // The website shows its own bar only after it has loaded.
  const [isSlow, setSlow] = useState(false);
  useTimeout(() => setSlow(true), SLOW_PAGE_MS);
  const needsBar = progress === 'failed' || (progress === 'loading' && isSlow);

  return (
    <AppScaffold
      topBar={(props.isAppBar || needsBar) && <CommonAppBar title={visibleTitle} onBack={close} />}
      bottomBar={
        openOutside && (
          <ActionBar>
            <IonButton onClick={openOutside}>
              {text('open_in_new_tab')}
              <Icon slot="end" icon={openOutline} flipRtl />
            </IonButton>
          </ActionBar>
        )
      }
    >
      <div ref={container} className={styles.page} />
      {progress === 'loading' && (
        <IonProgressBar className={styles.progress} type="indeterminate" />
      )}
      {progress === 'failed' && (
        <EmptyState
          picture={<PaperBoat />}
          message={text('no_internet_message')}
          action={<IonButton onClick={page.tryAgain}>{text('try_again')}</IonButton>}
        />
      )}
    </AppScaffold>
  );
}
