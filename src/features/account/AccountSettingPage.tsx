import { useEffect } from 'react';
import { useBloc } from '#/core/state/useBloc';
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { text } from '#/messages/text';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { FirstPageError } from '#/views/list/states';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import styles from './AccountSettingPage.module.css';
import { AccountSettingBloc } from './accountSettingBloc';
import { LanguageCard } from './LanguageCard';
import { LoginDetailsCard } from './LoginDetailsCard';
import { useChangePassword } from './password/useChangePassword';
import { AccountSettingApis } from './records';

interface AccountSettingPageProps {
  readonly onPasswordChanged: () => void;
  /** Offers the languages, and turns the app to the chosen one. */
  readonly changeLanguage: () => void;
}

/** How the user signs in, and the language in which the app speaks to them. */
export function AccountSettingPage({ onPasswordChanged, changeLanguage }: AccountSettingPageProps) {
  const bloc = useOwnedBloc(() => new AccountSettingBloc(onPasswordChanged));
  const changePassword = useChangePassword(bloc);
  const state = useBloc(bloc, (state) => state);
  const { isShimmerLoading, loadFailure, accountSettingFetchUserDetailsModel: account } = state;
  const load = () => void bloc.add(new AccountSettingApis({ whichApi: 'init' }));
  useEffect(load, [bloc]);

  return (
    <AppScaffold background="canvas" topBar={<CommonAppBar title={text('settings')} />}>
      {isShimmerLoading && <LoadingPlaceholderList tile="block" count={3} />}
      {!isShimmerLoading && !account.email && (
        <FirstPageError failure={loadFailure} onRetry={load} />
      )}
      {account.email && (
        <div className={styles.cards}>
          <LoginDetailsCard account={account} onChangePassword={changePassword} />
          <LanguageCard code={account.languagePreference} onChange={changeLanguage} />
        </div>
      )}
    </AppScaffold>
  );
}
