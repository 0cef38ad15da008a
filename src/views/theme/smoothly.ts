import { isMotionReduced } from './fade';

/** How a page scrolls by itself: at once for people whom movement makes unwell. Browsers don't see to it. */
export const smoothly = (): ScrollBehavior => (isMotionReduced() ? 'auto' : 'smooth');
