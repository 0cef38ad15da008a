import { HobbiesOption, LanguagesInfo, SkillsOption } from '#/models/profile/options';

/** Names that can't be derived from their keys. */
const labelExceptions: Readonly<Record<string, string>> = {
  'movies&music': 'Movies & music',
  djing: 'DJing',
  'c_c++': 'C/C++',
  'ux/ui_design': 'UX/UI design',
  'seo/sem': 'SEO/SEM',
  'a/b_testing': 'A/B testing',
  ai_ml: 'AI/ML',
  crm: 'CRM',
  cad: 'CAD',
  cro: 'CRO',
  ms_office: 'MS Office',
  uyghurhas: 'Uyghur',
  sunda: 'Sundanese',
};

/** Returns English names for the fields of a record, derived from their keys. */
function englishLabels({ fields }: { fields: Readonly<Record<string, { key?: string }>> }) {
  const labels = Object.entries(fields).map(([name, { key = name }]) => {
    const text = key.replace(/[_-]/g, ' ').toLowerCase();
    return [name, labelExceptions[key] ?? text.charAt(0).toUpperCase() + text.slice(1)] as const;
  });
  return Object.fromEntries(labels);
}

const capitalizeLabels = (labels: Readonly<Record<string, string>>) =>
  Object.fromEntries(
    Object.entries(labels).map(([name, label]) => [
      name,
      label.replace(/(^|[ (])\p{L}/gu, (start) => start.toUpperCase()),
    ]),
  );

/** Options that people can select for their profiles. */
export const interests = englishLabels(HobbiesOption);
export const skills = englishLabels(SkillsOption);
export const languages = capitalizeLabels(englishLabels(LanguagesInfo));
