import type { MessageKey } from '#/messages/table';

const titles: Readonly<Record<string, MessageKey>> = {
  today_birthday: 'celebrate_birthday',
  today_work_anniversary: 'celebrate_anniversary',
};

/** What is celebrated; anything unheard of counts as a first day. */
export const occasionTitle = (postType: string): MessageKey =>
  titles[postType] ?? 'home_new_joiners';
