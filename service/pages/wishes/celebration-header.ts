import { decodeUserId } from '#/core/format/userIds';
import type { MessageKey } from '#/messages/messageTable';
import { people } from '../../company/people/people';
import type { Occasion } from '../../company/wishes';
import { escapeText } from '../../markup';
import type { RequestContext } from '../../request-context';
import { avatar } from '../avatar';
import { storedPicture } from '../stored-picture';
import type { Translator } from '../translator';

interface OccasionStyle {
  readonly name: MessageKey;
  /** The name of the image that the feed shows for this event. */
  readonly picture: string;
}

const birthday: OccasionStyle = { name: 'birthday', picture: 'today_birthday' };

const occasionStyles: ReadonlyMap<string, OccasionStyle> = new Map([
  ['birthday', birthday],
  ['workanniversary', { name: 'work_anniversary_', picture: 'today_work_anniversary' }],
  ['newjoinee', { name: 'home_new_joiners', picture: 'new_joinee_v2' }],
]);

/** Reads the event, date and person from the path of a wishboard. Event and date may be missing. */
export function parseOccasion({
  company,
  parts: [path = ''],
}: RequestContext): Occasion | undefined {
  const steps = path.split('/').slice(1).map(decodeURIComponent);
  const person = people(company).find(Number(decodeUserId(steps.at(-1) ?? '')));
  const [event = '', date = ''] = steps;
  return (
    person && {
      event: occasionStyles.has(event) ? event : 'birthday',
      day: date.slice(0, 10),
      person,
    }
  );
}

/** Shows the person who is celebrated in front of a festive image, as in the feed. */
export function celebrationHeader(
  context: RequestContext,
  { event, day, person }: Occasion,
  translator: Translator,
) {
  const { name, picture } = occasionStyles.get(event) ?? birthday;
  const { language, text } = translator;
  const date = new Date(`${day}T12:00`);
  const format = { day: 'numeric', month: 'long', numberingSystem: 'latn' } as const;
  const formattedDate = Number.isNaN(date.getTime())
    ? ''
    : ` · ${date.toLocaleDateString([language.tag, 'en'], format)}`;
  return `<header class="festive">
      <img class="bunting" src="${storedPicture(context, `celebrations/${picture}.svg`)}" alt="">
      ${avatar(context, person)}
      <h1 id="title"><bdi>${escapeText(person.fullName)}</bdi></h1>
      <p><span>${text(name)}</span>${formattedDate}</p>
    </header>`;
}
