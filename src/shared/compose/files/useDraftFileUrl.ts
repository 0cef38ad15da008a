import { useEffect, useState } from 'react';
import { draftFiles } from '#/core/device';
import { isBlobUrl } from '#/platform/draftFiles';

/**
 * Returns the URL of a file that was selected for a draft. Stores the file as long as a draft contains it,
 * so that it survives a reload.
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
  // Only selected files need to be stored. Other URLs can be shown directly.
  return isBlobUrl(path) ? source : path;
}
