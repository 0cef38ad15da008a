import { at, personOutline } from 'ionicons/icons';

export const relationLabels = { tagged: 'tagged', posted: 'posted_by_dot' } as const;

export const relationIcons = { tagged: at, posted: personOutline };
