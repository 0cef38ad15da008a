import type { ClipboardPlugin } from '@capacitor/clipboard';
import { nativePlugin } from './nativePlugin';

export interface Clipboard {
  write(text: string): Promise<void>;
}

export function createClipboard(): Clipboard {
  const plugin = nativePlugin<ClipboardPlugin>('Clipboard');
  return {
    write: (text) => plugin?.write({ string: text }) ?? navigator.clipboard.writeText(text),
  };
}
