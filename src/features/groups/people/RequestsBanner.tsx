import { chevronForward } from 'ionicons/icons';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import styles from './RequestsBanner.module.css';

/** Somebody waits to be let in. */
export function RequestsBanner({ groupId }: { readonly groupId: string }) {
  const open = () => void appNavigator().push(AppRouteInfo.groupPendingRequestScreen({ groupId }));
  return (
    <button type="button" className={styles.banner} onClick={open}>
      <span className={styles.message}>{text('take_action_on_pending_request')}</span>
      <span className={styles.view}>{text('view')}</span>
      <Icon icon={chevronForward} flipRtl />
    </button>
  );
}
