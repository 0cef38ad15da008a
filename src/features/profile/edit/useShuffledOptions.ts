import { useMemo } from 'react';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import type { ProfileList } from '#/models/profile/lists';
import {
  fetchInterestOptions,
  fetchLanguageOptions,
  fetchSkillOptions,
} from '#/models/profile/operations';

const questions = {
  skills: () => run(fetchSkillOptions),
  langauage: () => run(fetchLanguageOptions),
  interest: () => run(fetchInterestOptions),
};
const fetchOptions = ({ name }: ProfileList) => questions[name]();

/**
 * What can be chosen, in another order each time the editor opens: so the examples differ. They stay in their
 * places when the user comes back to it.
 */
export function useShuffledOptions(list: ProfileList): readonly string[] {
  const options = useQuery(fetchOptions, list).value;
  return useMemo(() => shuffled(options ?? []), [options]);
}

const shuffled = (options: readonly string[]) =>
  options
    .map((option) => ({ option, place: Math.random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ option }) => option);
