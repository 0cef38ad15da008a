import type { APIRequestContext, APIResponse } from '@playwright/test';
import type { Faults } from '../../service/fault-injection';
import type { ReceivedOperation } from '../../service/local-backend';

export class BackendControl {
  constructor(private readonly request: APIRequestContext) {}

  /** Restores the sample data. Requests that are still delayed must not change it later. */
  async reset(): Promise<void> {
    await this.finishDelays();
    await this.sendCommand('reset');
  }

  /** Ends all sessions without notifying the app. */
  endSessions = () => this.sendCommand('end-sessions');

  /** Starts a session for an account, and returns its token. */
  async startSession(email: string): Promise<string> {
    return (await this.sendCommand('session', email)).json();
  }

  /** Delays, rejects or loses requests of some operations. `{}` removes all faults. */
  injectFaults = (faults: Faults) => this.sendCommand('troubles', faults);

  /** Changes the remote configuration: `{ application_version: { min_version: 2 } }`. */
  setRemoteConfig = (changes: Readonly<Record<string, object>>) =>
    this.sendCommand('configuration', changes);

  /** Returns how often an operation was requested. `operation` may be the end of its name. */
  async countCalls(operation: string): Promise<number> {
    const receivedOperations: ReceivedOperation[] = await (
      await this.request.get('/__company/received')
    ).json();
    return receivedOperations.filter((call) => call.operation.endsWith(operation)).length;
  }

  /** Finishes all delayed requests at once, including those that the app has canceled. */
  finishDelays = () => this.sendCommand('rest');

  /**
   * Returns an id for each parameter of a page's path: `const { postId } = await
   * backend.fetchExampleIds()`.
   */
  fetchExampleIds = async () => (await this.request.get('/__company/examples')).json();

  private async sendCommand(command: string, data?: unknown): Promise<APIResponse> {
    const reply = await this.request.post(`/__company/${command}`, { data: JSON.stringify(data) });
    if (!reply.ok()) throw new Error(`The backend rejected "${command}": ${await reply.text()}`);
    return reply;
  }
}
