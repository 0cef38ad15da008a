import { setTimeout as wait } from 'node:timers/promises';
import { ConnectionLost } from './http/listener';
import { Refusal } from './http/refusal';

/** A fault that is injected into an operation. */
export interface Trouble {
  /** Milliseconds before the response. */
  readonly delay?: number;
  /** Breaks the connection, either before the operation runs or before its response is sent. */
  readonly lose?: 'request' | 'reply';
  readonly refuse?: {
    readonly status?: number;
    readonly code?: string;
    readonly message?: string;
    readonly messageId?: string;
  };
  /** Simulates the timeout of a gateway: the app receives status 504, while the operation runs to its end. */
  readonly cutShort?: true;
  /** The number of requests that fail. By default, all do until the fault is removed. */
  readonly times?: number;
}

/** Faults by operation. "*" applies to all operations without their own fault. */
export type Troubles = Readonly<Record<string, Trouble>>;

export class BadDays {
  private troubles = new Map<string, Trouble>();
  private readonly underWay = new Set<Promise<unknown>>();
  private delays = new AbortController();

  replace(troubles: Troubles): void {
    this.troubles = new Map(Object.entries(troubles));
  }

  /** Ends all delays, and waits until no operation is running, even if nobody awaits its response. */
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
    // The app has already received status 504, so ignore later errors.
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
