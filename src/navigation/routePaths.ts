import { AppRouteInfo } from '#/models/navigation';
import { type PageName, type PathPatterns, pageEntry, pageTable } from './pages/pageTable';

type RouteValues = Readonly<Record<string, unknown>>;

interface RoutePattern {
  readonly name: PageName;
  /** For example, ":groupId/members". */
  readonly pattern: string;
  /** Route values that the path implies without containing them. */
  readonly fixed: RouteValues;
}

/**
 * Returns the path of a page, for the browser's URL and for links to the company's website. Routes that need
 * more than ids have none.
 */
export function routePath(route: AppRouteInfo): string | undefined {
  const values = route as unknown as RouteValues;
  const firstMatch = patternsFor(route.variant as PageName, pageEntry(route)?.path).find(
    ({ pattern, fixed }) =>
      Object.entries(fixed).every(([name, value]) => values[name] === value) &&
      [...pattern.matchAll(parameterPattern)].every(([, name = '']) => values[name]),
  );
  const fill = (_: string, name: string) => encodeURIComponent(String(values[name]));
  return firstMatch && `/home/${firstMatch.pattern.replace(parameterPattern, fill)}`;
}

const parameterPattern = /:(\w+)/g;

function patternsFor(name: PageName, path: PathPatterns = {}): readonly RoutePattern[] {
  const valuesByPattern = typeof path === 'string' ? { [path]: {} } : path;
  return Object.entries(valuesByPattern).map(([pattern, fixed]) => ({
    name,
    pattern,
    fixed: fixed as RouteValues,
  }));
}

/** Returns the page for the path segments below "/home/". Additional segments at the end are ignored. */
export function routeForPath(segments: readonly string[], query = new URLSearchParams()) {
  const patterns = Object.entries(pageTable()).flatMap(([name, { path }]) =>
    patternsFor(name as PageName, path),
  );
  const bestMatch = patterns
    .map((entry) => ({ ...entry, values: matchPattern(entry.pattern, segments, query) }))
    .filter(({ values }) => values)
    .sort((a, b) => patternPriority(b) - patternPriority(a))[0];
  if (!bestMatch) return undefined;
  const createRoute = AppRouteInfo[bestMatch.name] as (values: RouteValues) => AppRouteInfo;
  return createRoute({ fromScreen: 'from_notifications', ...bestMatch.fixed, ...bestMatch.values });
}

/** If several patterns match, the one with the most fixed segments wins, then the longest. */
const patternPriority = ({ pattern }: RoutePattern) =>
  pattern.split(/[/?]/).reduce((sum, segment) => sum + (segment.startsWith(':') ? 1 : 10), 0);

/** Returns the values for the parameters of the pattern, or `undefined` if the path doesn't match. */
function matchPattern(
  pattern: string,
  segments: readonly string[],
  query: URLSearchParams,
): RouteValues | undefined {
  const [path = '', search] = pattern.split('?');
  const patternSegments = path.split('/');
  // A path with a single segment names a section of the app, unless the segment is a group id.
  if (path.startsWith(':') && patternSegments.length === 1 && !isGroupId(segments))
    return undefined;
  const pairs = [
    ...patternSegments.map((segment, index) => [segment, segments[index]] as const),
    ...[...new URLSearchParams(search)].map(([name, value]) => [value, query.get(name)] as const),
  ];
  const isMatch = pairs.every(([segment, value]) =>
    segment.startsWith(':') ? value : value === segment,
  );
  if (!isMatch) return undefined;
  const values = pairs.filter(([segment]) => segment.startsWith(':'));
  return Object.fromEntries(values.map(([segment, value]) => [segment.slice(1), value]));
}

const isGroupId = ([id = '', ...rest]: readonly string[]) =>
  rest.length === 0 && /^[0-9a-fA-F-]{50}$/.test(id);

/** Splits a path into its decoded segments. */
export function pathSegments(path: string): readonly string[] {
  return path.split('/').filter(Boolean).map(decodeSegment);
}

function decodeSegment(segment: string): string {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
