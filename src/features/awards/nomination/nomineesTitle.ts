import { text } from '#/messages/text';

export const nomineesTitle = (nominees: readonly unknown[]) =>
  text(nominees.length < 2 ? 'nominee' : 'nominees');
