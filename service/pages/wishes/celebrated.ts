import { plainUserId } from '#/core/format/plainUserId';
import type { MessageKey } from '#/messages/table';
import type { Call } from '../../call';
import { people } from '../../company/people/people';
import type { Occasion } from '../../company/wishes';
import { escapeText } from '../../markup';
import { face } from '../face';
import type { Speaking } from '../speaking';
import { storedPicture } from '../storedPicture';

interface Festivity {
  readonly name: MessageKey;
  /** The name of the image that the feed shows for this event. */
  readonly picture: string;
}

const birthday: Festivity = { name: 'birthday', picture: 'today_birthday' };

const festivities: ReadonlyMap<string, Festivity> = new Map([
  ['birthday', birthday],
  ['workanniversary', { name: 'work_anniversary_', picture: 'today_work_anniversary' }],
  ['newjoinee', { name: 'home_new_joiners', picture: 'new_joinee_v2' }],
]);

/** Reads the event, date and person from the path of a wishboard. Event and date may be missing. */
export function occasionAt({ company, parts: [path = ''] }: Call): Occasion | undefined {
  const steps = path.split('/').slice(1).map(decodeURIComponent);
  const person = people(company).find(Number(plainUserId(steps.at(-1) ?? '')));
  const [event = '', date = ''] = steps;
  return (
    person && {
      event: festivities.has(event) ? event : 'birthday',
      day: date.slice(0, 10),
      person,
    }
  );
}

/** Shows the person who is celebrated in front of a festive image, as in the feed. */
export function celebrated(call: Call, { event, day, person }: Occasion, speaking: Speaking) {
  const { name, picture } = festivities.get(event) ?? birthday;
  const { language, say } = speaking;
  const date = new Date(`${day}T12:00`);
  const format = { day: 'numeric', month: 'long', numberingSystem: 'latn' } as const;
  const when = Number.isNaN(date.getTime())
    ? ''
    : ` · ${date.toLocaleDateString([language.tag, 'en'], format)}`;
  return `<header class="festive">
      <img class="bunting" src="${storedPicture(call, `celebrations/${picture}.svg`)}" alt="">
      ${face(call, person)}
      <h1 id="title"><bdi>${escapeText(person.fullName)}</bdi></h1>
      <p><span>${say(name)}</span>${when}</p>
    </header>`;
}
