import { Company } from './company/company';
import type { Answer } from './http/listener';
import { Refusal } from './http/refusal';
import { BadDays } from './troubles';

export interface Settings {
  /** Whether the app's configuration names a sign-in page on the web. */
  readonly webSignIn?: boolean;
  /** The base address of a real backend, which then answers instead of the local company. */
  readonly backend?: string;
  /** With how many posts the company's feed begins. */
  readonly feedLength?: number;
  /** The name under which the server listens; only this machine reaches it when unset. */
  readonly host?: string;
  /** Answers all other addresses: the built app. */
  readonly website?: Answer;
}

/** An operation that has arrived, and how it was answered; status 0 stands for not at all, or not yet. */
export interface Received {
  readonly operation: string;
  status: number;
}

/** What the company's backend knows, and what its day is like. */
export class LocalCompany {
  company: Company;
  /** Changes to the operators' switches, by key. */
  configuration: Readonly<Record<string, object>> = {};
  readonly badDays = new BadDays();
  received: Received[] = [];

  constructor(readonly settings: Settings = {}) {
    this.company = new Company(settings.feedLength);
  }

  /** Begins anew: everybody signed out, everything said and done forgotten, no more bad days. */
  reset(): void {
    this.company = new Company(this.settings.feedLength);
    this.configuration = {};
    this.badDays.replace({});
    this.received = [];
  }

  /** Carries out an operation as the day allows, and writes down that it came. */
  async receive(operation: string, answer: () => Promise<Response>): Promise<Response> {
    const received: Received = { operation, status: 0 };
    this.received.push(received);
    try {
      const response = await this.badDays.pass(operation, answer);
      received.status = response.status;
      return response;
    } catch (error) {
      if (error instanceof Refusal) received.status = error.status;
      throw error;
    }
  }
}
