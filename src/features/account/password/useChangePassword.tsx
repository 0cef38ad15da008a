import { useState } from 'react';
import { Observable } from '#/core/observable';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { AccountSettingBloc } from '../accountSettingBloc';
import { AccountSettingApis, type PasswordChange } from '../records';
import { ChangePasswordSheet } from './ChangePasswordSheet';
import { PasswordForm } from './passwordForm';

/** Opens the sheet for a new password. What was typed stays with the page, and is there again. */
export function useChangePassword(bloc: AccountSettingBloc): () => Promise<void> {
  const [form] = useState(() => new Observable(new PasswordForm()));
  return async () => {
    const childWidget = <ChangePasswordSheet form={form} />;
    const sheet = AppPopupInfo.commonBottomDetailsSheet({ isTopBarShowing: true, childWidget });
    const body = await appNavigator().showBottomSheet<PasswordChange>(sheet);
    if (body) await bloc.add(new AccountSettingApis({ whichApi: 'update_password', body }));
  };
}
