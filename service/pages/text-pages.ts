import { PUBLIC_SITE } from '#/core/config/environment';
import { quickLinks } from '../company/quick-links';
import { escapeText } from '../markup';
import type { Handler } from '../request-context';
import { createPage, notFound } from './page';

/** Pages with a fixed text, by path. */
const textPages: Readonly<Record<string, { readonly title: string; readonly text: string }>> = {
  '/accounts/help': {
    title: 'Support center',
    text: 'Questions about your points or your account? Your People and Culture team is glad to help.',
  },
  '/accounts/sign-up': {
    title: 'Create a new company',
    text: 'This local backend already has a sample company. Go back to the app and sign in with one of its accounts.',
  },
  '/support/tickets/new': {
    title: 'New request',
    text: 'At Fernhill your People and Culture team answers every question. Their door is open.',
  },
  '/public/terms-of-use': {
    title: 'Terms and Conditions',
    text: 'Be kind, and thank each other often. The terms of the real service stand here in production.',
  },
  '/public/privacy-policy': {
    title: 'Privacy Policy',
    text: 'This local backend keeps all data in memory and deletes it when it stops.',
  },
};

export const showTextPage: Handler = ({ url: { pathname }, backend }) => {
  // The sample pages don't fit a real backend, so redirect to the vendor's public website.
  if (backend.settings.backend) {
    return Response.redirect(PUBLIC_SITE + pathname.replace('/public/', ''), 302);
  }
  const page = textPages[pathname];
  return page ? textPage(page.title, page.text) : notFound();
};

export const showHandbookPage: Handler = ({ parts: [id] }) => {
  const link = quickLinks.find((quickLink) => quickLink.id === id);
  return link ? textPage(link.name, link.description, link.text) : notFound();
};

const textPage = (title: string, ...paragraphs: readonly string[]) =>
  createPage(title, paragraphs.map((text) => `<p>${escapeText(text)}</p>`).join(''));
