import type { FilterMap } from '#/models/leaderboard/operations';

/** The selected ids. An empty string means "all". */
interface Choices {
  readonly site: string;
  readonly department: string;
  readonly action: string;
}

export const selectedChoices = (filter: FilterMap): Choices => ({
  site: filter.filter_site_id?.[0] ?? '',
  department: filter.filter_department_id?.[0] ?? '',
  action: filter.event_code ?? '',
});

export const toFilterMap = ({ site, department, action }: Choices): FilterMap => ({
  ...(site && { filter_site_id: [site] }),
  ...(department && { filter_department_id: [department] }),
  ...(action && { event_code: action }),
});
