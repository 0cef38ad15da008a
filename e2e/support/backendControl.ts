import type { APIRequestContext, APIResponse } from '@playwright/test';
import type { Faults } from '../../service/fault-injection';
import type { ReceivedOperation } from '../../service/local-backend';

/** Directs the local company that a journey meets. */
export class BackendControl {
  constructor(private readonly request: APIRequestContext) {}

  /** What it is still slow with must not reach the new one. */
  async reset(): Promise<void> {
    await this.finishDelays();
    await this.sendCommand('reset');
  }

  /** Signs everybody out, without telling them. */
  endSessions = () => this.sendCommand('end-sessions');

  /** Starts a session for this account, as signing in would. */
  async startSession(email: string): Promise<string> {
    return (await this.sendCommand('session', email)).json();
  }

  /** Makes operations slow, lost or refused; `{}` takes all troubles back. */
  injectFaults = (faults: Faults) => this.sendCommand('troubles', faults);

  /** Changes the operators' switches: `{ application_version: { min_version: 2 } }`. */
  setRemoteConfig = (changes: Readonly<Record<string, object>>) =>
    this.sendCommand('configuration', changes);

  /** How many calls of an operation have arrived, or of all whose names end so. */
  async countCalls(operation: string): Promise<number> {
    const received: ReceivedOperation[] = await (
      await this.request.get('/__company/received')
    ).json();
    return received.filter((call) => call.operation.endsWith(operation)).length;
  }

  /** Lets it finish at once what it is slow with, also what the app has given up. */
  finishDelays = () => this.sendCommand('rest');

  /** An id for each name in the addresses of pages: `const { postId } = await company.fetchExampleIds()`. */
  fetchExampleIds = async () => (await this.request.get('/__company/examples')).json();

  private async sendCommand(command: string, data?: unknown): Promise<APIResponse> {
    const reply = await this.request.post(`/__company/${command}`, { data: JSON.stringify(data) });
    if (!reply.ok()) throw new Error(`The backend does not do "${command}": ${await reply.text()}`);
    return reply;
  }
}
