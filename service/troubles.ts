import { setTimeout as wait } from 'node:timers/promises';
import { ConnectionLost } from './http/listener';
import { Refusal } from './http/refusal';

/** What goes wrong with an operation on a bad day. */
export interface Trouble {
  /** Milliseconds before it is answered. */
  readonly delay?: number;
  /** Breaks the connection, either before anything is done or before the reply has left. */
  readonly lose?: 'request' | 'reply';
  /** The error reply that it gets. */
  readonly refuse?: {
    readonly status?: number;
    readonly code?: string;
    readonly message?: string;
    readonly messageId?: string;
  };
  /** What stands between app and service gives up at once; the service goes on and is done after the delay. */
  readonly cutShort?: true;
  /** How often; without it, until the trouble is taken back. */
  readonly times?: number;
}

/** By operation; "*" stands for those that have no trouble of their own. */
export type Troubles = Readonly<Record<string, Trouble>>;

export class BadDays {
  private troubles = new Map<string, Trouble>();
  private readonly underWay = new Set<Promise<unknown>>();
  private delays = new AbortController();

  replace(troubles: Troubles): void {
    this.troubles = new Map(Object.entries(troubles));
  }

  /** Ends all delays, and then itself, once nothing is being worked on any more: also where nobody waits for it. */
  async rest(): Promise<void> {
    while (this.underWay.size > 0) {
      this.delays.abort();
      this.delays = new AbortController();
      await Promise.allSettled(this.underWay);
    }
  }

  pass(operation: string, answer: () => Promise<Response>): Promise<Response> {
    const trouble = this.take(operation);
    const work = this.carryOut(trouble, answer);
    this.underWay.add(work);
    const end = () => this.underWay.delete(work);
    // A refusal doesn't reach an app any more that has been told of a timeout.
    void work.then(end, end);
    return trouble.cutShort ? Promise.resolve(new Response('', { status: 504 })) : work;
  }

  private async carryOut(
    { delay, lose, refuse }: Trouble,
    answer: () => Promise<Response>,
  ): Promise<Response> {
    if (delay) await wait(delay, undefined, this.delays).catch(() => {});
    if (lose === 'request') throw new ConnectionLost();
    if (refuse) {
      const { status = 500, code = 'TROUBLE', message = 'That did not work.', messageId } = refuse;
      throw new Refusal(status, code, message, messageId);
    }
    const response = await answer();
    if (lose === 'reply') throw new ConnectionLost();
    return response;
  }

  private take(operation: string): Trouble {
    const key = this.troubles.has(operation) ? operation : '*';
    const trouble = this.troubles.get(key);
    if (trouble?.times === undefined) return trouble ?? {};
    if (trouble.times > 1) this.troubles.set(key, { ...trouble, times: trouble.times - 1 });
    else this.troubles.delete(key);
    return trouble;
  }
}
