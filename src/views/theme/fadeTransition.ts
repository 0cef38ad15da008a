import { type AnimationBuilder, createAnimation } from '@ionic/react';

/** A page transition without movement, for users who prefer reduced motion. */
export const fadeTransition: AnimationBuilder = (_, { enteringEl, leavingEl, direction }) => {
  const entering = createAnimation().addElement(enteringEl).beforeRemoveClass('ion-page-invisible');
  const both = createAnimation().duration(200).easing('ease-out').addAnimation(entering);
  // When the user goes back, fade out the closing page, which is on top.
  if (direction !== 'back') entering.fromTo('opacity', 0, 1);
  else if (leavingEl) {
    both.addAnimation(createAnimation().addElement(leavingEl).fromTo('opacity', 1, 0));
  }
  return both;
};

export const isMotionReduced = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
