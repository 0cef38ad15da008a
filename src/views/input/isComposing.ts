import type { KeyboardEvent } from 'react';

/** The legacy `keyCode` of all keys that an input method handles. */
const INPUT_METHOD_KEY_CODE = 229;

/**
 * Whether the key belongs to an input method, such as the Enter key that completes a Japanese word.
 * Safari reports that one only by its legacy `keyCode`.
 */
export const isComposing = ({ nativeEvent, keyCode }: KeyboardEvent): boolean =>
  nativeEvent.isComposing || keyCode === INPUT_METHOD_KEY_CODE;
