import { text } from '#/messages/text';
import type { AccountSettingFetchUserDetailsModel } from '#/models/account/records';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import styles from './LoginDetailsCard.module.css';
import { SettingCard } from './SettingCard';

/** The ways to sign in, as the service numbers them. */
const PASSWORD = '0';
const SINGLE_SIGN_ON = '2';

interface LoginDetailsCardProps {
  readonly account: AccountSettingFetchUserDetailsModel;
  readonly onChangePassword: () => void;
}

export function LoginDetailsCard({ account, onChangePassword }: LoginDetailsCardProps) {
  const { email, userLoginType } = account;
  return (
    <SettingCard title={text('login_details')}>
      <LabeledTextField label={text('login_id')} value={email} keyboard="multiline" readOnly />
      {userLoginType === SINGLE_SIGN_ON && (
        <dl className={styles.way}>
          <dt className={styles.label}>{text('login_type')}</dt>
          <dd className={styles.type}>ADFS/SSO</dd>
        </dl>
      )}
      {userLoginType === PASSWORD && <PasswordRow onChange={onChangePassword} />}
    </SettingCard>
  );
}

/** The password itself is nowhere in the app: five dots stand for it. */
function PasswordRow({ onChange }: { readonly onChange: () => void }) {
  return (
    <LabeledTextField
      label={text('password')}
      value="•••••"
      obscured
      readOnly
      autoComplete="off"
      onTap={onChange}
      suffix={
        <button type="button" className={styles.change} onClick={onChange}>
          {text('change')}
        </button>
      }
    />
  );
}
