import { useEffect, useState } from 'react';
import { draftFiles } from '#/core/device';
import { isBlobUrl } from '#/platform/draftFiles';

/**
 * Where a file can be read that was chosen for something unsent. What shows outlasts the page, for as long as
 * a draft names it.
 */
export function useDraftFileUrl(path: string): string {
  const [source, setSource] = useState('');
  useEffect(() => {
    const files = draftFiles();
    void files
      .store(path)
      .then(() => files.getReadablePath(path))
      .then(setSource);
  }, [path]);
  // What lies elsewhere shows at once.
  return isBlobUrl(path) ? source : path;
}
