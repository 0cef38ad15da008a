/*
 * Derives the entities for the catalogues of hobbies, languages and skills from the response
 * records, so that languages and labels aren't listed twice. `labelFields` creates the fields of
 * the options, and `languageFields` nests these options under each language. `selectedLabels` in
 * `operations.ts` then picks one language from the mapped result. A language added to a response
 * record reaches its entity automatically, but can be selected only if `labelLanguages` has it
 * too.
 */
import type { RecordType } from '#/core/records/fieldKinds';
import { type Field, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { type Fields, record } from '#/core/records/record';
import {
  FetchMicroserviceDataHobbies,
  FetchMicroserviceDataLanguage,
  FetchMicroserviceDataSkills,
  HobbiesOption,
  LanguagesInfo,
  SkillsOption,
} from './options';

/** Returns the fields of the response. A label that is missing in a language stays `undefined`. */
function labelFields<F extends Fields>({ fields }: { fields: F }) {
  // Takes over only the names. The labels must be optional, because `selectedLabels` drops those
  // that aren't strings.
  const labels = Object.keys(fields).map((name) => [name, string().optional()]);
  return Object.fromEntries(labels) as { [K in keyof F]: Field<string | undefined> };
}

/**
 * The fields that aren't languages. Add a new one both here and to `headings`, because `satisfies`
 * rejects wrong entries but doesn't notice a missing one.
 */
type CatalogueHeader = 'langKeySelected' | 'hash';

/** Returns a field for each language in the response, which contains the options in that language. */
function languageFields<F extends Fields, O>({ fields }: { fields: F }, options: RecordType<O>) {
  const headings: readonly string[] = ['langKeySelected', 'hash'] satisfies CatalogueHeader[];
  const languages = Object.keys(fields).map((name) => {
    // For example, `hash` becomes a string, while `de` becomes a nested record of options.
    return [name, headings.includes(name) ? string() : nested(options)];
  });
  // `Object.fromEntries` loses the names, so the cast restores them. Its condition must match the
  // check above.
  return Object.fromEntries(languages) as {
    [K in keyof F]: Field<K extends CatalogueHeader ? string : O>;
  };
}

class HobbiesOptionEntity extends record('HobbiesOptionEntity', labelFields(HobbiesOption)) {}

class LanguagesInfoEntity extends record('LanguagesInfoEntity', labelFields(LanguagesInfo)) {}

class SkillsOptionEntity extends record('SkillsOptionEntity', labelFields(SkillsOption)) {}

/**
 * The option entities have to be declared above, because `languageFields` uses them as soon as the
 * module loads.
 */
class FetchMicroserviceDataHobbiesEntity extends record(
  'FetchMicroserviceDataHobbiesEntity',
  languageFields(FetchMicroserviceDataHobbies, HobbiesOptionEntity),
) {}

class FetchMicroserviceDataLanguageEntity extends record(
  'FetchMicroserviceDataLanguageEntity',
  languageFields(FetchMicroserviceDataLanguage, LanguagesInfoEntity),
) {}

class FetchMicroserviceDataSkillsEntity extends record(
  'FetchMicroserviceDataSkillsEntity',
  languageFields(FetchMicroserviceDataSkills, SkillsOptionEntity),
) {}

/**
 * Needs no list of renamed fields, because the entity's names come from the response record.
 */
export const toFetchMicroserviceDataHobbiesEntity = mapper(
  FetchMicroserviceDataHobbies,
  FetchMicroserviceDataHobbiesEntity,
);

export const toFetchMicroserviceDataLanguageEntity = mapper(
  FetchMicroserviceDataLanguage,
  FetchMicroserviceDataLanguageEntity,
);

export const toFetchMicroserviceDataSkillsEntity = mapper(
  FetchMicroserviceDataSkills,
  FetchMicroserviceDataSkillsEntity,
);
