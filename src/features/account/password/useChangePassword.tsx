import { useState } from 'react';
import { Observable } from '#/core/observable';
import { openSheet } from '#/navigation/openSheet';
import type { AccountSettingBloc } from '../accountSettingBloc';
import { AccountSettingApis, type PasswordChange } from '../records';
import { ChangePasswordSheet } from './ChangePasswordSheet';
import { PasswordForm } from './passwordForm';

/** Opens the sheet for a new password. What was typed stays with the page, and is there again. */
export function useChangePassword(bloc: AccountSettingBloc): () => Promise<void> {
  const [form] = useState(() => new Observable(new PasswordForm()));
  return async () => {
    const body = await openSheet<PasswordChange>((close) => (
      <ChangePasswordSheet form={form} close={close} />
    ));
    if (body) await bloc.add(new AccountSettingApis({ whichApi: 'update_password', body }));
  };
}
