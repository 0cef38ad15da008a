import { demoPassword } from './company/accounts';
import { people } from './company/people/people';
import type { BackendSettings, LocalBackend } from './local-backend';

interface ServerSettings extends BackendSettings {
  readonly port: number;
  readonly host: string;
}

export function readSettings(environment: NodeJS.ProcessEnv): ServerSettings {
  const { PORT, HOST, SIGN_IN, BACKEND, FEED_LENGTH } = environment;
  return {
    port: Number(PORT || 4200),
    // By default, only this machine has access. HOST=0.0.0.0 also allows phones in the same network.
    host: HOST || '127.0.0.1',
    webSignIn: SIGN_IN === 'web',
    // Lets developers test a long feed, such as one with 5,000 posts.
    feedLength: FEED_LENGTH ? Number(FEED_LENGTH) : undefined,
    backend: BACKEND ? BACKEND.replace(/\/?$/, '/') : undefined,
  };
}

export function startUpMessage(
  port: number,
  { company, settings: { backend } }: LocalBackend,
): string {
  const demoUser = people(company).withEmail(`maya.lindqvist@${company.domain}`);
  const account = backend
    ? `  Backend    ${backend}`
    : `  Account    ${demoUser?.email}\n  Password   ${demoPassword}`;
  return `\n  Open       http://localhost:${port}\n${account}\n`;
}
