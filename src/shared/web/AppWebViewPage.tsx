import { IonButton, IonProgressBar } from '@ionic/react';
import { openOutline } from 'ionicons/icons';
import { use, useRef, useState } from 'react';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import { useTimeout } from '#/core/state/useTimeout';
import { text } from '#/messages/text';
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

/** On a slow network, the user gets a way back after this time. */
const SLOW_MILLISECONDS = 2000;

interface AppWebViewPageProps extends WebPageRoute {
  readonly isAppBar: boolean;
  /** The company's website keeps its size on a phone unless told otherwise. */
  readonly canZoom?: boolean;
  /** The address alone opens something valuable, such as a gift card. */
  readonly isSecret?: boolean;
  /** For the app's bar, where it is known what the page is about. Otherwise the page says so itself. */
  readonly title?: string;
  /** Hears of every address that the page goes to, before the app decides whether to take over. */
  readonly onUrlLoaded?: (address: URL) => unknown;
  readonly close: () => void;
}

/** A page of the web inside the app, until it leads back to one of the app's own screens. */
export function AppWebViewPage(props: AppWebViewPageProps) {
  // Fixed when the page opens: a new session must not load it anew under the user's fingers.
  const [address] = useState(() => webPageUrl(props));
  return address ? (
    <WebPageView {...props} address={address} />
  ) : (
    <ScreenNotFoundPage close={props.close} />
  );
}

function WebPageView(props: AppWebViewPageProps & { readonly address: URL }) {
  const { address, title = '', close, isSecret = false } = props;
  const isOwn = session().isBackendUrl(address);
  const container = useRef<HTMLDivElement>(null);
  const { isTopEntry } = use(PageContext);

  const page = useWebPage(address, container, {
    name: title || (isOwn ? '' : address.hostname),
    canZoom: props.canZoom || !props.isAuth,
    isTrusted: isOwn,
    isSecret,
    onClosed: close,
    async onNavigated(url) {
      // A sign-in elsewhere leads back with codes that are as good as a password.
      const { origin, pathname } = url;
      const printed = isSecret ? origin : origin + pathname;
      AppLogger.info(`onUpdateVisitedHistory::: ${printed}`, 'AppWebViewPage');
      await props.onUrlLoaded?.(url);
      // A page that goes on below another one doesn't lead the user away from there.
      if (!container.current || !isTopEntry() || !openNativeScreen(url)) return;
      // The website's own version of that screen must not show while the page closes.
      container.current.style.visibility = 'hidden';
    },
  });

  const { progress, openOutside } = page;
  const shownTitle = title || page.title;
  usePageTitle(shownTitle);
  useLeaveGuard(progress === 'shown' && !page.isSent);

  // The website's own bar is missing until the page is loaded.
  const [isSlow, setSlow] = useState(false);
  useTimeout(() => setSlow(true), SLOW_MILLISECONDS);
  const needsBar = progress === 'failed' || (progress === 'loading' && isSlow);

  return (
    <AppScaffold
      topBar={(props.isAppBar || needsBar) && <CommonAppBar title={shownTitle} onBack={close} />}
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
