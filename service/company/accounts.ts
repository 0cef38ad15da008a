import { randomUUID } from 'node:crypto';
import { area, type Company } from './company';
import { people } from './people/people';
import type { Person } from './people/person';

/** Everybody's password until they change it. The company is made up, and so is its safety. */
export const demoPassword = 'teamwork';

class Accounts {
  private readonly passwords = new Map<number, string>();
  private readonly languages = new Map<number, string>();
  /** What proves who somebody is, with the id of that person. */
  private readonly sessions = new Map<string, number>();
  private readonly tickets = new Map<string, number>();

  constructor(private readonly company: Company) {}

  hasPassword(person: Person, password: string): boolean {
    return password === (this.passwords.get(person.id) ?? demoPassword);
  }

  setPassword(person: Person, password: string): void {
    this.passwords.set(person.id, password);
  }

  languageOf(person: Person): string {
    return this.languages.get(person.id) ?? person.language;
  }

  setLanguage(person: Person, language: string): void {
    this.languages.set(person.id, language);
  }

  /** A token for the next step of a sign-in; it opens nothing by itself and works once. */
  issueTicket(person: Person): string {
    return issue(this.tickets, person);
  }

  redeemTicket(ticket: string): Person | undefined {
    const id = this.tickets.get(ticket);
    this.tickets.delete(ticket);
    return id === undefined ? undefined : people(this.company).find(id);
  }

  /** Who the ticket belongs to, without using it up. */
  holderOf(ticket: string): Person | undefined {
    return people(this.company).find(this.tickets.get(ticket) ?? 0);
  }

  startSession(person: Person): string {
    return issue(this.sessions, person);
  }

  signedIn(token: string): Person | undefined {
    return people(this.company).find(this.sessions.get(token) ?? 0);
  }

  endSession(token: string): void {
    this.sessions.delete(token);
  }

  endAllSessions(): void {
    this.sessions.clear();
  }
}

function issue(tokens: Map<string, number>, person: Person): string {
  const token = randomUUID();
  tokens.set(token, person.id);
  return token;
}

export const accounts = area('accounts', (company) => new Accounts(company));
