import { run } from '#/core/operations/run';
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

/** What can be chosen, in another order each time: so the examples differ. */
export async function fetchShuffledOptions(list: ProfileList): Promise<readonly string[]> {
  const options = await questions[list.name]();
  return options
    .map((option) => ({ option, place: Math.random() }))
    .sort((one, other) => one.place - other.place)
    .map(({ option }) => option);
}
