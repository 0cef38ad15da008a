import { AppRouteInfo } from '#/models/navigation';
import { type PageName, type PathPatterns, pageEntry, pageTable } from './pages/pageTable';

type RouteValues = Readonly<Record<string, unknown>>;

interface RoutePattern {
  readonly name: PageName;
  /** Such as ":groupId/members". */
  readonly pattern: string;
  /** Values of the route that this address stands for without containing them. */
  readonly fixed: RouteValues;
}

/**
 * Where a page is found: in the browser's address, and in links below the company's website. One that
 * needs more than ids has no address.
 */
export function routePath(route: AppRouteInfo): string | undefined {
  const values = route as unknown as RouteValues;
  const own = patternsFor(route.variant as PageName, pageEntry(route)?.address).find(
    ({ pattern, fixed }) =>
      Object.entries(fixed).every(([name, value]) => values[name] === value) &&
      [...pattern.matchAll(parameterPattern)].every(([, name = '']) => values[name]),
  );
  const fill = (_: string, name: string) => encodeURIComponent(String(values[name]));
  return own && `/home/${own.pattern.replace(parameterPattern, fill)}`;
}

const parameterPattern = /:(\w+)/g;

function patternsFor(name: PageName, address: PathPatterns = {}): readonly RoutePattern[] {
  const all = typeof address === 'string' ? { [address]: {} } : address;
  return Object.entries(all).map(([pattern, fixed]) => ({
    name,
    pattern,
    fixed: fixed as RouteValues,
  }));
}

/** The page at an address, given as its steps below "/home/". It may lead further than the page does. */
export function routeForPath(steps: readonly string[], query = new URLSearchParams()) {
  const patterns = Object.entries(pageTable()).flatMap(([name, { address }]) =>
    patternsFor(name as PageName, address),
  );
  const bestMatch = patterns
    .map((place) => ({ ...place, values: matchPattern(place.pattern, steps, query) }))
    .filter(({ values }) => values)
    .sort((a, b) => patternPriority(b) - patternPriority(a))[0];
  if (!bestMatch) return undefined;
  const createRoute = AppRouteInfo[bestMatch.name] as (values: RouteValues) => AppRouteInfo;
  return createRoute({ fromScreen: 'from_notifications', ...bestMatch.fixed, ...bestMatch.values });
}

/** Of several patterns that fit, the one with the most fixed words wins, then the longest. */
const patternPriority = ({ pattern }: RoutePattern) =>
  pattern.split(/[/?]/).reduce((sum, step) => sum + (step.startsWith(':') ? 1 : 10), 0);

/** What stands in an address where the pattern has names; nothing where they don't fit. */
function matchPattern(
  pattern: string,
  steps: readonly string[],
  query: URLSearchParams,
): RouteValues | undefined {
  const [path = '', search] = pattern.split('?');
  const patternSegments = path.split('/');
  // Alone, a word names a section. Only the id of a group is more than a word.
  if (path.startsWith(':') && patternSegments.length === 1 && !isGroupId(steps)) return undefined;
  const pairs = [
    ...patternSegments.map((step, index) => [step, steps[index]] as const),
    ...[...new URLSearchParams(search)].map(([name, value]) => [value, query.get(name)] as const),
  ];
  const isMatch = pairs.every(([step, given]) => (step.startsWith(':') ? given : given === step));
  if (!isMatch) return undefined;
  const values = pairs.filter(([step]) => step.startsWith(':'));
  return Object.fromEntries(values.map(([step, given]) => [step.slice(1), given]));
}

const isGroupId = ([id = '', ...rest]: readonly string[]) =>
  rest.length === 0 && /^[0-9a-fA-F-]{50}$/.test(id);

/** The decoded steps of a path. */
export function pathSegments(path: string): readonly string[] {
  return path.split('/').filter(Boolean).map(decodeSegment);
}

function decodeSegment(step: string): string {
  try {
    return decodeURIComponent(step);
  } catch {
    return step;
  }
}
