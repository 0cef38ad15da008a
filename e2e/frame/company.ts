import type { APIRequestContext, APIResponse } from '@playwright/test';
import type { Received } from '../../service/local-company';
import type { Troubles } from '../../service/troubles';

/** Directs the local company that a journey meets. */
export class CompanyControl {
  constructor(private readonly request: APIRequestContext) {}

  /** What it is still slow with must not reach the new one. */
  async reset(): Promise<void> {
    await this.rest();
    await this.tell('reset');
  }

  /** Signs everybody out, without telling them. */
  endSessions = () => this.tell('end-sessions');

  /** Starts a session for this account, as signing in would. */
  async startSession(email: string): Promise<string> {
    return (await this.tell('session', email)).json();
  }

  /** Makes operations slow, lost or refused; `{}` takes all troubles back. */
  trouble = (troubles: Troubles) => this.tell('troubles', troubles);

  /** Changes the operators' switches: `{ application_version: { min_version: 2 } }`. */
  configure = (changes: Readonly<Record<string, object>>) => this.tell('configuration', changes);

  /** How many calls of an operation have arrived, or of all whose names end so. */
  async countOf(operation: string): Promise<number> {
    const received: Received[] = await (await this.request.get('/__company/received')).json();
    return received.filter((each) => each.operation.endsWith(operation)).length;
  }

  /** Lets it finish at once what it is slow with, also what the app has given up. */
  rest = () => this.tell('rest');

  /** An id for each name in the addresses of pages: `const { postId } = await company.examples()`. */
  examples = async () => (await this.request.get('/__company/examples')).json();

  private async tell(what: string, data?: unknown): Promise<APIResponse> {
    const reply = await this.request.post(`/__company/${what}`, { data: JSON.stringify(data) });
    if (!reply.ok()) throw new Error(`The company does not do "${what}": ${await reply.text()}`);
    return reply;
  }
}
