/*
 * Keeps a draft in memory across a cleared session, then checks that the same user finds it and
 * that another user's visit deletes it for good.
 */
import { expect, it } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { unfinishedWork } from './unfinishedWork';

it('waits for the same user, and is gone once another one has signed in', async () => {
  preferences.replace(memoryPreferences());
  const signIn = (userId: string) => preferences().set('user_id', userId);
  await signIn('ana');
  unfinishedWork().keep('a comment', 'Well do');
  await preferences().clearSession();
  await signIn('ana');
  expect(unfinishedWork().find('a comment')).toBe('Well do');
  await signIn('ben');
  // This call itself deletes the draft, because the user is no longer its owner; that is why it is
  // still gone for Ana below.
  expect(unfinishedWork().find('a comment')).toBeUndefined();
  await signIn('ana');
  expect(unfinishedWork().find('a comment')).toBeUndefined();
});
