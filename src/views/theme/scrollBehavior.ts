import { isMotionReduced } from './fadeTransition';

/** How a page scrolls by itself: at once for people whom movement makes unwell. Browsers don't see to it. */
export const scrollBehavior = (): ScrollBehavior => (isMotionReduced() ? 'auto' : 'smooth');
