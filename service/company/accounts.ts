import { randomUUID } from 'node:crypto';
import { type Company, companyArea } from './company';
import { people } from './people/people';
import type { Person } from './people/person';

/** The initial password of all sample accounts. It protects no real data. */
export const demoPassword = 'teamwork';

class Accounts {
  private readonly passwords = new Map<number, string>();
  private readonly languages = new Map<number, string>();
  /** Ids of the signed-in people, by session token. */
  private readonly sessions = new Map<string, number>();
  private readonly identityTokens = new Map<string, number>();
  private readonly signInLinks = new Map<string, number>();
  /** Session tokens, by the sign-in link that started them. */
  private readonly linkSessions = new Map<string, string>();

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

  /** Returns a token for the second step of the sign-in, in which the user enters the password. */
  issueIdentityToken(person: Person): string {
    return issueToken(this.identityTokens, person);
  }

  identifiedBy(token: string): Person | undefined {
    return people(this.company).find(this.identityTokens.get(token) ?? 0);
  }

  /** Returns a link that signs a user of the website in to the app. */
  issueLink(person: Person): string {
    return issueToken(this.signInLinks, person);
  }

  /**
   * Returns the session token for a sign-in link. The app may request it again if the response was
   * lost, and then gets the same token. The link stops working when the session ends.
   */
  openLinkSession(link: string): string | undefined {
    const person = people(this.company).find(this.signInLinks.get(link) ?? 0);
    const token = this.linkSessions.get(link) ?? (person && this.startSession(person));
    if (!token || !this.sessions.has(token)) return undefined;
    this.linkSessions.set(link, token);
    return token;
  }

  startSession(person: Person): string {
    return issueToken(this.sessions, person);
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

function issueToken(tokens: Map<string, number>, person: Person): string {
  const token = randomUUID();
  tokens.set(token, person.id);
  return token;
}

export const accounts = companyArea('accounts', (company) => new Accounts(company));
