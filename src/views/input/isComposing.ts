import type { KeyboardEvent } from 'react';

/** The old code of every key that an input method takes for itself. */
const INPUT_METHOD_KEY_CODE = 229;

/**
 * Whether the key belongs to a Japanese or Chinese word that is being put together, as the Enter that ends it
 * does. Safari says only with the old code that this one is not for us.
 */
export const isComposing = ({ nativeEvent, keyCode }: KeyboardEvent): boolean =>
  nativeEvent.isComposing || keyCode === INPUT_METHOD_KEY_CODE;
