import { AppRouteInfo } from '#/models/navigation';
import { type Address, entryOf, type PageName, pageTable } from './pages/pageTable';

type Values = Readonly<Record<string, unknown>>;

interface Place {
  readonly name: PageName;
  /** Such as ":groupId/members". */
  readonly pattern: string;
  /** Values of the route that this address stands for without containing them. */
  readonly fixed: Values;
}

/**
 * Where a page is found: in the browser's address, and in links below the company's website. One that
 * needs more than ids has no address.
 */
export function addressOf(route: AppRouteInfo): string | undefined {
  const values = route as unknown as Values;
  const own = placesOf(route.variant as PageName, entryOf(route)?.address).find(
    ({ pattern, fixed }) =>
      Object.entries(fixed).every(([name, value]) => values[name] === value) &&
      [...pattern.matchAll(named)].every(([, name = '']) => values[name]),
  );
  const fill = (_: string, name: string) => encodeURIComponent(String(values[name]));
  return own && `/home/${own.pattern.replace(named, fill)}`;
}

const named = /:(\w+)/g;

function placesOf(name: PageName, address: Address = {}): readonly Place[] {
  const all = typeof address === 'string' ? { [address]: {} } : address;
  return Object.entries(all).map(([pattern, fixed]) => ({ name, pattern, fixed: fixed as Values }));
}

/** The page at an address, given as its steps below "/home/". It may lead further than the page does. */
export function routeAt(steps: readonly string[], query = new URLSearchParams()) {
  const places = Object.entries(pageTable()).flatMap(([name, { address }]) =>
    placesOf(name as PageName, address),
  );
  const found = places
    .map((place) => ({ ...place, values: valuesAt(place.pattern, steps, query) }))
    .filter(({ values }) => values)
    .sort((one, other) => exactness(other) - exactness(one))[0];
  if (!found) return undefined;
  const make = AppRouteInfo[found.name] as (values: Values) => AppRouteInfo;
  return make({ fromScreen: 'from_notifications', ...found.fixed, ...found.values });
}

/** Of several patterns that fit, the one with the most fixed words wins, then the longest. */
const exactness = ({ pattern }: Place) =>
  pattern.split(/[/?]/).reduce((sum, step) => sum + (step.startsWith(':') ? 1 : 10), 0);

/** What stands in an address where the pattern has names; nothing where they don't fit. */
function valuesAt(
  pattern: string,
  steps: readonly string[],
  query: URLSearchParams,
): Values | undefined {
  const [path = '', search] = pattern.split('?');
  const wanted = path.split('/');
  // Alone, a word names a section. Only the id of a group is more than a word.
  if (path.startsWith(':') && wanted.length === 1 && !isGroupId(steps)) return undefined;
  const pairs = [
    ...wanted.map((step, place) => [step, steps[place]] as const),
    ...[...new URLSearchParams(search)].map(([name, value]) => [value, query.get(name)] as const),
  ];
  const fits = pairs.every(([step, given]) => (step.startsWith(':') ? given : given === step));
  if (!fits) return undefined;
  const values = pairs.filter(([step]) => step.startsWith(':'));
  return Object.fromEntries(values.map(([step, given]) => [step.slice(1), given]));
}

const isGroupId = ([id = '', ...rest]: readonly string[]) =>
  rest.length === 0 && /^[0-9a-fA-F-]{50}$/.test(id);

/** The decoded steps of a path. */
export function stepsIn(path: string): readonly string[] {
  return path.split('/').filter(Boolean).map(plainText);
}

function plainText(step: string): string {
  try {
    return decodeURIComponent(step);
  } catch {
    return step;
  }
}
