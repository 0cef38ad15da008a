import { OutcomeUnknown, Unsettled } from '#/core/failures/outcomeUnknown';
import type { RemoteException } from '#/core/failures/remoteException';
import { WORK } from '#/core/preferences/appPreferences';
import { type Edit, type EntryIds, withEdit } from '#/core/records/edit';
import { equals } from '#/core/records/equality';
import type { Done } from './change';
import { type Kept, Shelf } from './shelf';
import {
  ASK_AGAIN_AFTER,
  isSame,
  LONGEST_DOUBT,
  LONGEST_WAY,
  noAnswer,
  type Surroundings,
  USUAL_WAY,
  unlessEmpty,
  whileSignedIn,
} from './waiting';

/**
 * A change to something that others may change as well, declared once. The backend mostly takes the whole
 * record: it is asked for once more, and only what the user has changed is put into it.
 *
 *     export const groupEdit = editing({
 *       kind: 'group',
 *       name: ({ groupName }) => groupName,
 *       fetch: async (id) => formOf(await run(fetchWholeGroup, id)),
 *       save: (id, next) => run(updateGroup, { id, ...next }),
 *       message: () => text('changes_saved'),
 *     });
 */
export interface Editing<T extends object> {
  /** Stands in what is stored, so it stays the same. */
  readonly kind: string;
  /** What the person calls it. */
  readonly name: (changed: T, id: string) => string;
  /** The thing as it is by now. What can't be read must fail: it is written back. */
  readonly fetch: (id: string) => Promise<T>;
  /**
   * Its operation has no `mayRepeat`: a call that was sent again without a word might arrive after a later edit.
   * It may give the backend's own message.
   */
  readonly save: (id: string, next: T, current: T) => Promise<unknown>;
  /** Says that it is done, where the backend has said nothing. */
  readonly message: () => string;
  readonly ids?: EntryIds<T>;
  /** Whether two say the same, where the backend may write that in more than one way. */
  readonly saysSame?: (one: T, other: T) => boolean;
}

/** Only for the types. */
export const editing = <T extends object>(declared: Editing<T>) => declared;

/** What the user has made of one thing, as far as it isn't known to be saved. */
export interface Wish<T = object> extends Kept {
  readonly kind: string;
  readonly thing: string;
  /** All that has been changed, the latest change of each field; none once it is saved. */
  readonly edit?: Edit<T>;
  /** What was sent last, and how many such calls have got no answer. */
  readonly sent?: Edit<T>;
  readonly unanswered: number;
  /** The same was sent more than once: that one of them has arrived proves nothing of the others. */
  readonly hasTwins?: boolean;
  /** The user knows that its outcome is unknown. */
  readonly isTold?: boolean;
}

interface Press {
  /** None where only what is left of earlier ones is to be saved. */
  readonly edit?: object;
}

/**
 * The home of edits that are on their way. Those of one thing are one wish, whichever page or tab they come
 * from: it grows with each, is sent in turn, and goes once it is saved. So what was saved last stays.
 */
export class Edits {
  readonly #wishes: Shelf<Wish>;
  /** For each thing what was pressed in this page, the latest last, until its turn is over. */
  readonly #presses = new Map<string, readonly Press[]>();

  constructor(private readonly around: Surroundings) {
    this.#wishes = new Shelf<Wish>(`${WORK}edit.`, around.place, LONGEST_DOUBT);
  }

  /** Saves an edit together with what is still unsaved of earlier ones. Without an edit only these. */
  save<T extends object>(
    editing: Editing<T>,
    id: string,
    edit?: Edit<T>,
  ): Promise<Done | undefined> {
    const key = `${editing.kind} ${id}`;
    const step = whileSignedIn(this.around.place);
    this.#tidy();
    const endPress = this.#press(key, { edit });
    return this.around
      .inTurn(key, async () => {
        const wish = await step(this.#begin(editing, id));
        const wanted = edit ? joined(wish.edit, edit, editing.ids) : wish.edit;
        // A later press has taken this one along.
        if (!wanted) return { message: editing.message() };
        await step(this.#outlast(editing, wish.id, wanted));
        const current = await step(editing.fetch(id));
        const next = withEdit(current, wanted, editing.ids);
        if (equals(next, current)) return this.#end(editing, wish.id);
        return step(this.#send(editing, wish, wanted, () => editing.save(id, next, current)));
      })
      .finally(endPress);
  }

  /** What has been changed in a thing, and isn't known to be saved. */
  wishFor<T extends object>({ kind, ids }: Editing<T>, id: string): Edit<T> | undefined {
    const presses = this.#presses.get(`${kind} ${id}`) ?? [];
    return presses.reduce(
      (wish, { edit }) => (edit ? joined(wish, edit as Edit<T>, ids) : wish),
      this.#find<T>(kind, id)?.edit,
    );
  }

  /** What this tab has sent before it was loaded again, or another one that has closed. */
  get left(): readonly Wish[] {
    this.#tidy();
    return this.#wishes.all.filter((one) => one.edit && !one.isTold && this.#wishes.isLeft(one));
  }

  /** Finds out whether such a wish has come true, without sending anything. */
  recall<T extends object>(
    editing: Editing<T>,
    { id, kind, thing }: Wish,
  ): Promise<Done | undefined> {
    const step = whileSignedIn(this.around.place);
    return this.around.inTurn(`${kind} ${thing}`, async () => {
      for (;;) {
        const wish = this.#wishes.find(id) as Wish<T> | undefined;
        // Another tab has asked already.
        if (!wish?.edit || wish.isTold) return undefined;
        if (await step(this.#isSaved(editing, thing, wish.edit))) {
          return this.#end(editing, id);
        }
        if (Date.now() >= wish.at + USUAL_WAY) {
          throw this.#unsettled(editing, wish, wish.edit, noAnswer());
        }
        await step(this.around.pause(ASK_AGAIN_AFTER));
      }
    });
  }

  leave(): void {
    this.#wishes.letGoOfAll();
  }

  forget(): void {
    this.#wishes.forget();
  }

  #find<T>(kind: string, thing: string): Wish<T> | undefined {
    const found = this.#wishes.all.find((one) => one.kind === kind && one.thing === thing);
    return found as Wish<T> | undefined;
  }

  #begin<T extends object>({ kind }: Editing<T>, thing: string): Wish<T> {
    const found = this.#find<T>(kind, thing);
    if (found) this.#wishes.hold(found.id);
    return found ?? (this.#wishes.add({ kind, thing, unanswered: 0 }) as Wish<T>);
  }

  /** Until nothing else of this thing can arrive any more, and undo what is sent now. */
  async #outlast<T extends object>(
    editing: Editing<T>,
    id: string,
    wanted: Edit<T>,
  ): Promise<void> {
    for (;;) {
      const wish = this.#wishes.find(id) as Wish<T> | undefined;
      if (!wish?.sent || wish.unanswered === 0 || isSame(wish.sent, wanted)) return;
      const hasArrived = !wish.hasTwins && (await this.#isSaved(editing, wish.thing, wish.sent));
      if (hasArrived || Date.now() > wish.at + LONGEST_WAY) {
        return this.#wishes.change(id, { unanswered: 0, hasTwins: false });
      }
      await this.around.pause(ASK_AGAIN_AFTER);
    }
  }

  async #send<T extends object>(
    editing: Editing<T>,
    { id, kind, thing }: Wish<T>,
    wanted: Edit<T>,
    save: () => Promise<unknown>,
  ): Promise<Done | undefined> {
    const before = this.#wishes.find(id);
    const unanswered = before?.unanswered ?? 0;
    const sending = { edit: wanted, sent: wanted, isTold: false, at: Date.now() };
    this.#wishes.change(id, { ...sending, unanswered: unanswered + 1, hasTwins: unanswered > 0 });
    try {
      const message = await save();
      this.#wishes.change(id, { unanswered });
      return this.#end(editing, id, message);
    } catch (failure) {
      if (failure instanceof OutcomeUnknown) {
        // The next press waits for this, and takes it along.
        const presses = this.#presses.get(`${kind} ${thing}`) ?? [];
        if (presses.length > 1) return undefined;
        // Mostly only the answer is missing.
        if (await this.#isSaved(editing, thing, wanted).catch(() => false)) {
          return this.#end(editing, id);
        }
        throw this.#unsettled(editing, { id, thing }, wanted, failure);
      }
      if (before) this.#wishes.change(id, before);
      throw failure;
    }
  }

  #end<T extends object>({ message }: Editing<T>, id: string, told?: unknown): Done {
    this.#wishes.change(id, { edit: undefined });
    return { message: typeof told === 'string' && told ? told : message() };
  }

  async #isSaved<T extends object>(
    { fetch, ids, saysSame = equals }: Editing<T>,
    id: string,
    edit: Edit<T>,
  ): Promise<boolean> {
    const current = await unlessEmpty(fetch(id));
    return current !== undefined && saysSame(withEdit(current, edit, ids), current);
  }

  #unsettled<T extends object>(
    { name }: Editing<T>,
    { id, thing }: Pick<Wish, 'id' | 'thing'>,
    { after }: Edit<T>,
    failure: RemoteException,
  ): Unsettled {
    const unsettled = new Unsettled(failure, name(after, thing), id);
    unsettled.onRead = () => this.#wishes.change(id, { isTold: true });
    return unsettled;
  }

  /** Returns what ends it. */
  #press(key: string, press: Press): () => void {
    this.#presses.set(key, [...(this.#presses.get(key) ?? []), press]);
    return () => {
      const others = this.#presses.get(key)?.filter((one) => one !== press) ?? [];
      if (others.length > 0) this.#presses.set(key, others);
      else this.#presses.delete(key);
    };
  }

  #tidy(): void {
    const mine = this.around.place.owner();
    this.#wishes.forget((one) => {
      if (mine && one.owner !== mine) return true;
      const isOver = !one.edit || one.isTold === true;
      // As long as its page is open, it can be tried again there.
      return isOver && Date.now() - one.at > LONGEST_DOUBT && this.#wishes.isLeft(one);
    });
  }
}

/** An edit that goes along with an earlier one, which isn't saved yet. */
function joined<T extends object>(earlier: Edit<T> | undefined, edit: Edit<T>, ids?: EntryIds<T>) {
  if (!earlier) return edit;
  return { before: earlier.before, after: withEdit(earlier.after, edit, ids) };
}
