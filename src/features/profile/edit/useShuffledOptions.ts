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
 * Loads the available entries and shuffles them, so that the examples differ each time. The order
 * stays the same while the editor is open.
 */
export function useShuffledOptions(list: ProfileList): readonly string[] {
  const options = useQuery(fetchOptions, list).value;
  return useMemo(() => shuffle(options ?? []), [options]);
}

const shuffle = (options: readonly string[]) =>
  options
    .map((option) => ({ option, order: Math.random() }))
    .sort((a, b) => a.order - b.order)
    .map(({ option }) => option);
