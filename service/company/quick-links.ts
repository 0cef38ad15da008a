/*
 * Holds a fixed list of company shortcuts, each with a short description, a longer text and a
 * coloured icon. The entries are built once, when the module loads, by a helper that turns an icon
 * name into a picture. The helper derives the colour from the entry's own wording, so nobody has
 * to choose one, and an entry keeps its colour when the list is reordered.
 */
import { type IconName, iconPicture } from './icons';

interface QuickLink {
  /**
   * Its length helps to choose the colour, so a new id can also change how the icon looks.
   */
  readonly id: string;
  readonly name: string;
  readonly description: string;
  /**
   * The result of `iconPicture`, not the name of the icon.
   */
  readonly icon: string;
  readonly text: string;
}

/**
 * `as const` makes this a tuple, so `colours[0]` is known to exist and can serve as the fallback
 * below. Adding or removing a colour changes the divisor and thereby recolours many links.
 */
const colours = ['#e08a1e', '#2d8a5f', '#3d5bd9', '#c2466b', '#7a52c7', '#0e8aa8'] as const;

/**
 * Has to stand above `quickLinks`, which calls it while the module loads.
 */
const link = (id: string, icon: IconName, name: string, description: string, text: string) => {
  // “holidays” and “Time off” have 8 characters each, and 16 % 6 = 4 selects '#7a52c7'. Different
  // links can share a colour. The remainder is always a valid index, so the fallback only
  // satisfies the type checker.
  const colour = colours[(id.length + name.length) % colours.length] ?? colours[0];
  return { id, name, description, icon: iconPicture(icon, colour), text } satisfies QuickLink;
};

/**
 * Ids have to be distinct, which nothing here checks.
 */
export const quickLinks: readonly QuickLink[] = [
  link(
    'holidays',
    'sunny',
    'Time off',
    'How many days, and how to book them',
    'Everybody has 28 days a year. Book them with your lead two weeks ahead, or the evening before if life happens.',
  ),
  link(
    'expenses',
    'cash',
    'Expenses',
    'Trains, hotels and the odd sandwich',
    'Photograph the receipt on the day. Money is back in your account within a week.',
  ),
  link(
    'it-help',
    'laptop',
    'IT help desk',
    'When it has been switched off and on again',
    'Ring 4357 or walk to the second floor. Somebody is there from 7:00 to 19:00.',
  ),
  link(
    'payslips',
    'mail',
    'Payslips',
    'This month’s and all before it',
    'They arrive on the 25th. Questions go to Payroll, who like being asked early.',
  ),
  link(
    'learning',
    'school',
    'Learning budget',
    'Courses, books and conferences',
    'You have £800 a year. Tell your team afterwards what was worth it.',
  ),
  link(
    'health',
    'heart',
    'Health and wellbeing',
    'From eye tests to somebody to talk to',
    'Six free and private sessions a year, for you and for those you live with.',
  ),
  link(
    'parents',
    'people',
    'Parental leave',
    'For everybody who becomes a parent',
    'Twenty weeks on full pay, in one piece or in several. The guide has a checklist.',
  ),
  link(
    'rooms',
    'easel',
    'Meeting rooms',
    'Plans, sizes and the one with the good chairs',
    'Juniper seats twelve, Willow seats four. Rooms nobody enters are free again after ten minutes.',
  ),
  link(
    'travel',
    'airplane',
    'Business travel',
    'Booking, insurance and whom to ring',
    'Trains first, planes when it takes more than six hours. The emergency number is on your card.',
  ),
  link(
    'bikes',
    'bicycle',
    'Bike scheme',
    'Up to a third off a new bike',
    'Choose a shop, send us the offer, and ride it home. Helmets are on the house.',
  ),
  link(
    'volunteering',
    'handLeft',
    'Volunteering days',
    'Two days a year are yours to give',
    'Find a place in the group “Volunteering Days”, or bring an idea of your own.',
  ),
  link(
    'security',
    'shieldCheckmark',
    'Report something odd',
    'A strange mail, a lost badge, an open door',
    'Ring 4911 at any hour. Nobody has ever been told off for a false alarm.',
  ),
];
