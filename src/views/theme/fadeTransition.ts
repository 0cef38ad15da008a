import { type AnimationBuilder, createAnimation } from '@ionic/react';

/** How pages change for people whom movement makes unwell. */
export const fadeTransition: AnimationBuilder = (_, { enteringEl, leavingEl, direction }) => {
  const entering = createAnimation().addElement(enteringEl).beforeRemoveClass('ion-page-invisible');
  const both = createAnimation().duration(200).easing('ease-out').addAnimation(entering);
  // Going back, the page that leaves lies above.
  if (direction !== 'back') entering.fromTo('opacity', 0, 1);
  else if (leavingEl) {
    both.addAnimation(createAnimation().addElement(leavingEl).fromTo('opacity', 1, 0));
  }
  return both;
};

export const isMotionReduced = () => matchMedia('(prefers-reduced-motion: reduce)').matches;
