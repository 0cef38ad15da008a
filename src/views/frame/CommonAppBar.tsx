import { IonButton, IonButtons, IonToolbar } from '@ionic/react';
import { arrowBack, close, ellipsisVertical, search } from 'ionicons/icons';
import { type ReactNode, use } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import styles from './CommonAppBar.module.css';
import { PageContext, usePageTitle } from './PageContext';

interface CommonAppBarProps {
  readonly title: string;
  /** Replaces the default action of the back button. */
  readonly onBack?: () => void;
  readonly hasCloseIcon?: boolean;
  readonly avatar?: ReactNode;
  /** Replaces the title of the bar. */
  readonly field?: ReactNode;
  readonly onSearch?: () => void;
  /** Adds a button with three dots that opens a menu. */
  readonly onMore?: () => void;
  /** The main action of the page, as a `BarButton`. */
  readonly action?: ReactNode;
}

export function CommonAppBar(props: CommonAppBarProps) {
  const { title, hasCloseIcon, avatar, onSearch, onMore } = props;
  const { goBack } = use(PageContext);
  usePageTitle(title);
  return (
    <IonToolbar>
      <IonButtons slot="start">
        <IonButton
          aria-label={text(hasCloseIcon ? 'close' : 'go_back')}
          onClick={props.onBack ?? goBack}
        >
          <Icon slot="icon-only" icon={hasCloseIcon ? close : arrowBack} flipRtl />
        </IonButton>
      </IonButtons>
      <div className={`${styles.heading} ${props.action ? styles.besideAction : ''}`}>
        {avatar && <span className={styles.avatar}>{avatar}</span>}
        {props.field ||
          (title && (
            <h1 className={styles.title} dir="auto">
              {title}
            </h1>
          ))}
      </div>
      <IonButtons slot="end">
        {onSearch && (
          <IonButton aria-label={text('search')} onClick={onSearch}>
            <Icon slot="icon-only" icon={search} />
          </IonButton>
        )}
        {onMore && (
          <IonButton aria-label={text('more_options')} onClick={onMore}>
            <Icon slot="icon-only" icon={ellipsisVertical} />
          </IonButton>
        )}
        {props.action}
      </IonButtons>
    </IonToolbar>
  );
}
