import { run } from '#/core/operations/run';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { changePassword, fetchAccountUserDetails } from '#/models/account/operations';
import { AccountSettingApis, AccountSettingState, type PasswordChange } from './records';

export class AccountSettingBloc extends BaseFeatureBloc<AccountSettingState, AccountSettingApis> {
  constructor(private readonly onPasswordChanged: () => void) {
    super(new AccountSettingState());
    this.on(AccountSettingApis, ({ whichApi, body }) =>
      whichApi === 'update_password' ? this.#changePassword(body) : this.#loadAccount(),
    );
  }

  #loadAccount(): Promise<void> {
    return this.load(
      async () => ({ accountSettingFetchUserDetailsModel: await run(fetchAccountUserDetails) }),
      { busy: 'isShimmerLoading' },
    );
  }

  #changePassword(passwords: PasswordChange): Promise<void> {
    return this.runGuarded(async () => {
      await run(changePassword, passwords);
      this.onPasswordChanged();
    });
  }
}
