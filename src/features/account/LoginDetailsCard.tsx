import { IonButton } from '@ionic/react';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import type { AccountSettingFetchUserDetailsModel } from '#/models/account/records';
import { EmailAddress } from '#/views/small/EmailAddress';
import { TitledCard } from '#/views/small/TitledCard';
import styles from './LoginDetailsCard.module.css';

/** The backend's codes for the sign-in methods. */
const PASSWORD_SIGN_IN = '0';
const SINGLE_SIGN_ON = '2';

interface LoginDetailsCardProps {
  readonly account: AccountSettingFetchUserDetailsModel;
  readonly onChangePassword: () => void;
}

export function LoginDetailsCard({ account, onChangePassword }: LoginDetailsCardProps) {
  const { email, userLoginType } = account;
  return (
    <TitledCard title={text('login_details')}>
      <dl className={styles.details}>
        <Detail label={text('login_id')}>
          <EmailAddress>{email}</EmailAddress>
        </Detail>
        {userLoginType === SINGLE_SIGN_ON && <Detail label={text('login_type')}>ADFS/SSO</Detail>}
        {userLoginType === PASSWORD_SIGN_IN && (
          <Detail
            label={text('password')}
            action={
              <IonButton fill="clear" onClick={onChangePassword}>
                {text('change')}
              </IonButton>
            }
          >
            {/* A placeholder, because the app doesn't store the password. */}
            <span aria-hidden="true">•••••</span>
          </Detail>
        )}
      </dl>
    </TitledCard>
  );
}

interface DetailProps {
  readonly label: string;
  readonly children: ReactNode;
  readonly action?: ReactNode;
}

const Detail = ({ label, children, action }: DetailProps) => (
  <div className={styles.detail}>
    <dt className={styles.label}>{label}</dt>
    <dd className={styles.value}>{children}</dd>
    {action && <dd className={styles.action}>{action}</dd>}
  </div>
);
