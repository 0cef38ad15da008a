import { useState } from 'react';
import { Observable } from '#/core/observable';
import { run } from '#/core/operations/run';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { text } from '#/messages/text';
import { changePassword } from '#/models/account/operations';
import { openSheet } from '#/navigation/openSheet';
import { ChangePasswordSheet } from './ChangePasswordSheet';
import { type PasswordChange, PasswordForm } from './passwordForm';

/**
 * Returns a function that opens the password form. The page keeps the input when the sheet closes.
 */
export function useChangePassword(onChanged: () => void): () => Promise<void> {
  const [form] = useState(() => new Observable(new PasswordForm()));
  const change = async (passwords: PasswordChange) => {
    await run(changePassword, passwords);
    onChanged();
  };
  const [start] = useAsyncAction(change, { showLoading: true });
  return async () => {
    const passwords = await openSheet<PasswordChange>(
      (close) => <ChangePasswordSheet form={form} close={close} />,
      { title: text('password') },
    );
    if (passwords) await start(passwords);
  };
}
