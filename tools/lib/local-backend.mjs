import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Starts the built app and its local backend on a free port. */
export async function startLocalBackend() {
  const service = spawn(process.execPath, ['dist/service/main.js'], {
    env: { ...process.env, PORT: '0', BACKEND: '', SIGN_IN: '' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const stop = () => service.kill();
  process.on('exit', stop);
  const [greeting] = await once(service.stdout, 'data');
  const [url = ''] = /http:\S+/.exec(String(greeting)) ?? [];
  return { url, stop };
}
