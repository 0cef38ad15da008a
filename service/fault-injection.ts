import { setTimeout as wait } from 'node:timers/promises';
import { ErrorReply } from './http/error-reply';
import { ConnectionLost } from './http/listener';

/** A fault that is injected into an operation. */
export interface Fault {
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
export type Faults = Readonly<Record<string, Fault>>;

export class FaultInjector {
  private faults = new Map<string, Fault>();
  private readonly running = new Set<Promise<unknown>>();
  private delays = new AbortController();

  replace(pendingFaults: Faults): void {
    this.faults = new Map(Object.entries(pendingFaults));
  }

  /** Ends all delays, and waits until no operation is running, even if nobody awaits its response. */
  async finishDelays(): Promise<void> {
    while (this.running.size > 0) {
      this.delays.abort();
      this.delays = new AbortController();
      await Promise.allSettled(this.running);
    }
  }

  handleOperation(operation: string, handler: () => Promise<Response>): Promise<Response> {
    const fault = this.takeFault(operation);
    const promise = this.run(fault, handler);
    this.running.add(promise);
    const end = () => this.running.delete(promise);
    // The app has already received status 504, so ignore later errors.
    void promise.then(end, end);
    return fault.cutShort ? Promise.resolve(new Response('', { status: 504 })) : promise;
  }

  private async run(
    { delay, lose, refuse }: Fault,
    handler: () => Promise<Response>,
  ): Promise<Response> {
    if (delay) await wait(delay, undefined, this.delays).catch(() => {});
    if (lose === 'request') throw new ConnectionLost();
    if (refuse) {
      const { status = 500, code = 'TROUBLE', message = 'That did not work.', messageId } = refuse;
      throw new ErrorReply(status, code, message, messageId);
    }
    const response = await handler();
    if (lose === 'reply') throw new ConnectionLost();
    return response;
  }

  private takeFault(operation: string): Fault {
    const key = this.faults.has(operation) ? operation : '*';
    const fault = this.faults.get(key);
    if (fault?.times === undefined) return fault ?? {};
    if (fault.times > 1) this.faults.set(key, { ...fault, times: fault.times - 1 });
    else this.faults.delete(key);
    return fault;
  }
}
