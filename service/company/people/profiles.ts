/*
 * Creates a profile with random sample content for each person and hands it out by person. All
 * profiles are made in one pass when the area is built, and later calls return the same object, so
 * an edit to its fields stays visible to everyone who reads it. The visibility flags decide
 * whether birthdays and work anniversaries are announced.
 */
import { companyArea } from '../company';
import type { Random } from '../random';
import { interests, languages, skills } from './catalogues';
import { people } from './people';
import type { Person } from './person';

/** The editable fields of a profile. Lists are stored as text, in the format of the app. */
export interface Profile {
  bio: string;
  /**
   * Names joined with a comma and a space, or an empty string if there are none.
   */
  interests: string;
  languages: string;
  skills: string;
  links: Readonly<Record<'facebook' | 'linkedIn' | 'instagram' | 'twitter' | 'website', string>>;
  readonly phone: string;
  /** Whether colleagues can see these fields. */
  visibleFields: Readonly<Record<'birthday' | 'phone' | 'firstDay', boolean>>;
}

const sampleBios: readonly string[] = [
  'I like clear questions, strong tea and meetings that end early.',
  'Came for six months, stayed for the people.',
  'Ask me about sourdough, spreadsheets or both.',
  'Happiest outdoors, second happiest in a tidy inbox.',
  'Early bird. Please forgive my messages at six in the morning, and answer them at nine.',
  'I once drove the whole northern route to see why it took so long. It was the sheep.',
  '',
];

/**
 * Keyed by the language code of a person. There is no entry for "en", because English is added to
 * each profile anyway.
 */
const languageNames: Readonly<Record<string, string>> = {
  es: 'Spanish',
  pt: 'Portuguese',
  de: 'German',
  fr: 'French',
  pl: 'Polish',
  vi: 'Vietnamese',
  ja: 'Japanese',
  ko: 'Korean',
  ar: 'Egyptian Arabic',
  th: 'Thai',
};

function createProfile({ id, language }: Person, random: Random): Profile {
  // Takes the values of a catalogue, not its keys. A count of 0 gives an empty string.
  const pickSome = (choices: Readonly<Record<string, string>>) =>
    random.sample(Object.values(choices), random.between(0, 5)).join(', ');
  const otherLanguages = random.hasChance(0.2) ? [random.pick(Object.values(languages))] : [];
  // The lookup gives `undefined` for "en", which the filter removes. The set below drops a
  // repeated name, for example if the extra language is also the person's own.
  const spokenLanguages = ['English', languageNames[language], ...otherLanguages].filter(Boolean);
  // One draw decides about both links, so nobody has a website without a LinkedIn page. The
  // website also needs an id that is divisible by 7.
  const exists = random.hasChance(0.4);
  return {
    bio: random.pick(sampleBios),
    interests: pickSome(interests),
    languages: [...new Set(spokenLanguages)].join(', '),
    skills: pickSome(skills),
    links: {
      facebook: '',
      linkedIn: exists ? `https://www.linkedin.com/in/fernhill-${id}` : '',
      instagram: '',
      twitter: '',
      website: exists && id % 7 === 0 ? `https://${id}.people.fernhill.example` : '',
    },
    phone: `+44 20 7946 0${String(id).padStart(3, '0')}`,
    visibleFields: {
      birthday: random.hasChance(0.8),
      phone: random.hasChance(0.5),
      firstDay: true,
    },
  };
}

/**
 * The cast hides that a person from outside this company would get `undefined`.
 */
export const profiles = companyArea('profiles', (company, random) => {
  const employees = people(company).all;
  const byPerson = new Map(employees.map((person) => [person.id, createProfile(person, random)]));
  return (person: Person) => byPerson.get(person.id) as Profile;
});
