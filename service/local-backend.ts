import { Company } from './company/company';
import { FaultInjector } from './fault-injection';
import { ErrorReply } from './http/error-reply';
import type { RequestHandler } from './http/listener';

export interface BackendSettings {
  /** Whether the app opens a sign-in page on the website instead of its own form. */
  readonly webSignIn?: boolean;
  /** The base URL of a real backend, to which requests are forwarded. */
  readonly backend?: string;
  /** The initial number of posts in the main feed. */
  readonly feedLength?: number;
  /** The host name or IP address on which the server listens. By default, only this machine has access. */
  readonly host?: string;
  /** Handles all other requests, with the files of the built app. */
  readonly website?: RequestHandler;
}

/** A request for an operation, and the status of its response. The status is 0 if there is none (yet). */
export interface ReceivedOperation {
  readonly operation: string;
  status: number;
}

/** The state of the local backend, and its injected faults. */
export class LocalBackend {
  company: Company;
  /** Changes to the default remote configuration, by key. */
  configuration: Readonly<Record<string, object>> = {};
  readonly faultInjector = new FaultInjector();
  received: ReceivedOperation[] = [];

  constructor(readonly settings: BackendSettings = {}) {
    this.company = new Company(settings.feedLength);
  }

  /** Restores the initial data and configuration, signs out all users, and removes injected faults. */
  reset(): void {
    this.company = new Company(this.settings.feedLength);
    this.configuration = {};
    this.faultInjector.replace({});
    this.received = [];
  }

  /** Records an operation and runs it, with injected faults. */
  async receive(operation: string, handler: () => Promise<Response>): Promise<Response> {
    const received: ReceivedOperation = { operation, status: 0 };
    this.received.push(received);
    try {
      const response = await this.faultInjector.handleOperation(operation, handler);
      received.status = response.status;
      return response;
    } catch (error) {
      if (error instanceof ErrorReply) received.status = error.status;
      throw error;
    }
  }
}
