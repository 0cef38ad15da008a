import { randomUUID } from 'node:crypto';
import { area, type Company } from './company';
import { people } from './people/people';
import type { Person } from './people/person';

/** Everybody's password until they change it. The company is made up, and so is its safety. */
export const demoPassword = 'teamwork';

class Accounts {
  private readonly passwords = new Map<number, string>();
  private readonly languages = new Map<number, string>();
  /** Each token with the id of the person it was given to. */
  private readonly sessions = new Map<string, number>();
  private readonly identified = new Map<string, number>();
  private readonly links = new Map<string, number>();
  /** The session that each link has opened. */
  private readonly followed = new Map<string, string>();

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

  /** A token for a person who has entered their e-mail address, but not yet their password. */
  identify(person: Person): string {
    return issue(this.identified, person);
  }

  identifiedBy(token: string): Person | undefined {
    return people(this.company).find(this.identified.get(token) ?? 0);
  }

  /** A link that takes a sign-in on the web over into the app. */
  issueLink(person: Person): string {
    return issue(this.links, person);
  }

  /**
   * The session behind a sign-in link. The link opens only one, though it may ask for it again when
   * the reply got lost; once that session has ended, the link is of no use.
   */
  followLink(link: string): string | undefined {
    const holder = people(this.company).find(this.links.get(link) ?? 0);
    const token = this.followed.get(link) ?? (holder && this.startSession(holder));
    if (!token || !this.sessions.has(token)) return undefined;
    this.followed.set(link, token);
    return token;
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
