import { type AnimationBuilder, createAnimation } from '@ionic/react';

/** A page transition without movement, for users who prefer reduced motion. */
export const fadeTransition: AnimationBuilder = (_, { enteringEl, leavingEl, direction }) => {
  const enteringAnimation = createAnimation()
    .addElement(enteringEl)
    .beforeRemoveClass('ion-page-invisible');
  const crossFade = createAnimation()
    .duration(200)
    .easing('ease-out')
    .addAnimation(enteringAnimation);
  // When the user goes back, fade out the closing page, which is on top.
  if (direction !== 'back') enteringAnimation.fromTo('opacity', 0, 1);
  else if (leavingEl) {
    crossFade.addAnimation(createAnimation().addElement(leavingEl).fromTo('opacity', 1, 0));
  }
  return crossFade;
};

export const isMotionReduced = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
