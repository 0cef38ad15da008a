import { text } from './text';

/** Replaces the backend's message if its response was lost. */
export const successMessage = () => ({ message: text('it_has_arrived') });
