import { type Field, nested, text } from '#/core/records/fields';
import type { RecordType } from '#/core/records/kinds';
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

/** The same options as in the reply; one without a label in this language stays absent. */
function labelsOf<F extends Fields>({ fields }: { fields: F }) {
  const labels = Object.keys(fields).map((name) => [name, text().optional()]);
  return Object.fromEntries(labels) as { [K in keyof F]: Field<string | undefined> };
}

type Heading = 'langKeySelected' | 'hash';

/** The same languages as in the reply, each with its options. */
function languagesOf<F extends Fields, O>({ fields }: { fields: F }, options: RecordType<O>) {
  const headings: readonly string[] = ['langKeySelected', 'hash'] satisfies Heading[];
  const languages = Object.keys(fields).map((name) => {
    return [name, headings.includes(name) ? text() : nested(options)];
  });
  return Object.fromEntries(languages) as { [K in keyof F]: Field<K extends Heading ? string : O> };
}

class HobbiesOptionEntity extends record('HobbiesOptionEntity', labelsOf(HobbiesOption)) {}

class LanguagesInfoEntity extends record('LanguagesInfoEntity', labelsOf(LanguagesInfo)) {}

class SkillsOptionEntity extends record('SkillsOptionEntity', labelsOf(SkillsOption)) {}

class FetchMicroserviceDataHobbiesEntity extends record(
  'FetchMicroserviceDataHobbiesEntity',
  languagesOf(FetchMicroserviceDataHobbies, HobbiesOptionEntity),
) {}

class FetchMicroserviceDataLanguageEntity extends record(
  'FetchMicroserviceDataLanguageEntity',
  languagesOf(FetchMicroserviceDataLanguage, LanguagesInfoEntity),
) {}

class FetchMicroserviceDataSkillsEntity extends record(
  'FetchMicroserviceDataSkillsEntity',
  languagesOf(FetchMicroserviceDataSkills, SkillsOptionEntity),
) {}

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
