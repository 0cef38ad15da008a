/*
 * Describes the editable profile lists by icon and message keys; `as const` keeps the literal
 * types, and the type of list names follows the table's keys.
 */
import { bulbOutline, happyOutline, languageOutline } from 'ionicons/icons';

export const profileLists = {
  skills: { icon: bulbOutline, title: 'skills', editLabel: 'edit_skills', hint: 'what_skills' },
  langauage: {
    icon: languageOutline,
    title: 'languages',
    editLabel: 'edit_languages',
    hint: 'which_language',
  },
  interest: {
    icon: happyOutline,
    title: 'hobbies',
    editLabel: 'edit_hobbies',
    hint: 'what_hobbies',
  },
} as const;

export type ListName = keyof typeof profileLists;
