import { keptFiles } from '#/core/device';
import { single } from '#/core/locator/services';
import { pause } from '#/core/pause';
import { WORK } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { hashText } from '#/core/records/equality';
import { tabName } from '#/platform/tab';
import { openTurns } from '#/platform/turns';
import { Drafts } from './drafts';
import { Outbox } from './outbox';
import { SentChanges } from './sentChanges';
import { type Place, Shelf } from './shelf';

/** What people write and send has its home on this device, beside the settings. */
const place = single(
  (): Place => ({
    store: preferences().plain,
    // Only named once there is something to keep.
    get tab() {
      return tabName();
    },
    owner: presentUser,
    farewells: () => farewells,
  }),
);
let farewells = 0;

/** Tells users apart without naming them: what is stored is no place for their ids. */
function presentUser(): string {
  const id = preferences().get('user_id');
  return id && hashText(id).toString(36);
}

export const sentChanges = single(() => {
  // An older version kept edits here. What was typed is still there, as a draft.
  new Shelf(`${WORK}edit.`, place(), 0).forget();
  return new SentChanges(place(), (id) => drafts().find(id) !== undefined);
});
export const outbox = single(() => new Outbox(sentChanges(), openTurns(), pause));
export const drafts = single(() => new Drafts(place()));

/** The page closes or is loaded again. What is open there waits for whoever comes next. */
export function leaveWork(): void {
  for (const home of [drafts(), sentChanges()]) home.leave();
}

/** The user signs out: nothing of what they have written or sent stays. */
export function forgetWork(): void {
  farewells += 1;
  for (const home of [drafts(), sentChanges()]) home.forget();
  forgetFiles();
}

/** Of the files that were chosen for something, those stay whose draft does. */
export const forgetFiles = () =>
  void keptFiles().keepOnly((path) => drafts().placeOf(path) !== undefined);
