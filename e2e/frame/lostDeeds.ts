import type { Locator, Page } from '@playwright/test';
import { addressOf } from './addressOf';
import type { CompanyControl } from './company';
import { maya } from './journey';
import { goWrong, type MishapName } from './mishaps';
import { openSignedIn } from './signIn';

/** Something that people send, and of which they don't hear for now. */
export interface Deed {
  readonly operation: string;
  /** Where it is done, as the pattern of a page's address: ":groupId/post/:postId". */
  readonly at: string;
  /** Makes what it changes, where it is no new thing. */
  readonly prepare?: (page: Page) => Promise<unknown>;
  /** Up to the last press. */
  readonly enter: (page: Page, name: string) => Promise<unknown>;
  readonly press: (page: Page) => Locator;
}

/** A deed that goes wrong, and the person who does it. */
export interface Scene<D extends Deed> {
  readonly page: Page;
  readonly company: CompanyControl;
  readonly deed: D;
  readonly how: MishapName;
  readonly address: string;
  /** Presses, and lets it go wrong. */
  readonly start: () => Promise<void>;
}

/** Which deed goes wrong in which way, and what people do next, before they know what has come of it. */
export type Cases<Deeds, Sequels> = readonly (readonly [
  what: keyof Deeds,
  how: MishapName,
  next: keyof Sequels,
])[];

/** Plays one case. What is sent first is called "Larks". */
export async function play<D extends Deed>(
  { page, company }: Pick<Scene<D>, 'page' | 'company'>,
  deed: D,
  how: MishapName,
  sequel: (scene: Scene<D>) => Promise<unknown>,
): Promise<void> {
  const address = addressOf(deed.at, await company.examples());
  await page.clock.install();
  await openSignedIn(page, maya, address);
  await deed.prepare?.(page);
  await deed.enter(page, 'Larks');
  const start = () => goWrong(page, how, deed.operation, () => deed.press(page).click());
  await sequel({ page, company, deed, how, address, start });
}
