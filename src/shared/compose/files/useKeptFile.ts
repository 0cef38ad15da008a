import { useEffect, useState } from 'react';
import { keptFiles } from '#/core/device';
import { isInMemory } from '#/platform/keptFiles';

/**
 * Where a file can be read that was chosen for something unsent. What shows outlasts the page, for as long as
 * a draft names it.
 */
export function useKeptFile(path: string): string {
  const [source, setSource] = useState('');
  useEffect(() => {
    const files = keptFiles();
    void files
      .keep(path)
      .then(() => files.find(path))
      .then(setSource);
  }, [path]);
  // What lies elsewhere shows at once.
  return isInMemory(path) ? source : path;
}
