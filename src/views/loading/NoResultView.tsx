import type { ReactNode } from 'react';
import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { Bell } from '#/views/art/Bell';
import { CoffeeCup } from '#/views/art/CoffeeCup';
import { Magnifier } from '#/views/art/Magnifier';
import { Parcel } from '#/views/art/Parcel';
import { Podium } from '#/views/art/Podium';
import { Postcard } from '#/views/art/Postcard';
import { Receipt } from '#/views/art/Receipt';
import { Teammates } from '#/views/art/Teammates';
import { Trophy } from '#/views/art/Trophy';
import { Wallet } from '#/views/art/Wallet';
import { EmptyState } from './EmptyState';

interface EmptyListText {
  readonly picture: ReactNode;
  readonly title?: MessageKey;
  readonly message: MessageKey;
}

const EMPTY_LIST_TEXTS = {
  awards: { picture: <Trophy />, title: 'no_result', message: 'no_award_found' },
  coreValues: { picture: <Magnifier />, title: 'no_result', message: 'no_core_found' },
  budgetRequests: { picture: <Wallet />, title: 'no_result', message: 'no_budget_request' },
  pointsSharing: { picture: <Teammates />, title: 'no_result', message: 'no_data' },
  posts: { picture: <Postcard />, title: 'no_result', message: 'no_posts_found' },
  orders: { picture: <Parcel />, title: 'no_result', message: 'no_history_found' },
  statement: {
    picture: <Receipt />,
    title: 'no_statement_found',
    message: 'no_statement_found_subtitle',
  },
  leaderboard: { picture: <Podium />, message: 'data_not_available' },
  alerts: {
    picture: <Bell />,
    title: 'no_recommendations_available',
    message: 'no_recommendations_subtitle',
  },
  inbox: { picture: <CoffeeCup />, title: 'all_done', message: 'you_deserve_coffee' },
} satisfies Record<string, EmptyListText>;

export function NoResultView({ list }: { readonly list: keyof typeof EMPTY_LIST_TEXTS }) {
  const { picture, title, message }: EmptyListText = EMPTY_LIST_TEXTS[list];
  return <EmptyState picture={picture} title={title && text(title)} message={text(message)} />;
}
