import { text } from './text';

/** Stands in for the backend's own message, which got lost with its answer. */
export const successMessage = () => ({ message: text('it_has_arrived') });
