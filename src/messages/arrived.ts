import { text } from './text';

/** Stands in for the backend's own message, which got lost with its answer. */
export const arrived = () => ({ message: text('it_has_arrived') });
