import { isMotionReduced } from './fadeTransition';

/**
 * Returns how scripts should scroll. Browsers don't apply the user's preference for reduced motion
 * here.
 */
export const scrollBehavior = (): ScrollBehavior => (isMotionReduced() ? 'auto' : 'smooth');
