import { useMemo } from 'react';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import type { ProfileList } from '#/models/profile/lists';
import {
  fetchInterestOptions,
  fetchLanguageOptions,
  fetchSkillOptions,
} from '#/models/profile/operations';

const optionQueries = {
  skills: () => run(fetchSkillOptions),
  langauage: () => run(fetchLanguageOptions),
  interest: () => run(fetchInterestOptions),
};
const fetchOptions = ({ name }: ProfileList) => optionQueries[name]();

/**
 * What can be chosen, in another order each time the editor opens: so the examples differ. They stay in their
 * places when the user comes back to it.
 */
export function useShuffledOptions(list: ProfileList): readonly string[] {
  const options = useQuery(fetchOptions, list).value;
  return useMemo(() => shuffle(options ?? []), [options]);
}

const shuffle = (options: readonly string[]) =>
  options
    .map((option) => ({ option, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ option }) => option);
