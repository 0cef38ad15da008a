import { preferences } from '#/core/preferences/preferences';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchAccountUserDetails } from '#/models/account/operations';
import type { AccountSettingFetchUserDetailsModel } from '#/models/account/records';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { FirstPageError } from '#/views/list/listStates';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import page from '#/views/theme/page.module.css';
import { LanguageCard } from './LanguageCard';
import { LoginDetailsCard } from './LoginDetailsCard';
import { useChangePassword } from './password/useChangePassword';

interface AccountSettingPageProps {
  readonly onPasswordChanged: () => void;
  readonly changeLanguage: () => void;
}

export function AccountSettingPage({ onPasswordChanged, changeLanguage }: AccountSettingPageProps) {
  const query = useQuery(fetchAccountUserDetails, undefined);
  const changePassword = useChangePassword(onPasswordChanged);
  return (
    <AppScaffold background="canvas" title={text('settings')}>
      <QueryView query={query} loading={<LoadingPlaceholderList tile="block" count={3} />}>
        {(account) =>
          account.email ? (
            <div className={page.parts}>
              <LoginDetailsCard account={account} onChangePassword={changePassword} />
              <LanguageCard code={displayedLanguage(account)} onChange={changeLanguage} />
            </div>
          ) : (
            <FirstPageError onRetry={() => void query.reload()} />
          )
        }
      </QueryView>
    </AppScaffold>
  );
}

/** A language that was selected on this device takes precedence over that of the account. */
const displayedLanguage = ({ languagePreference }: AccountSettingFetchUserDetailsModel) =>
  preferences().get('is_language_chosen')
    ? preferences().get('server_languageCode')
    : languagePreference;
