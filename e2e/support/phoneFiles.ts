/**
 * Keeps all files in one map from path to content, and answers the plugin calls from it. Folders
 * exist only as path prefixes, so deleting the last file of a folder removes the folder too. An
 * error thrown here reaches the app as a failed call.
 */
type File = { readonly path: string };

/** Simulates the private files of an app on a phone. Their content is Base64. */
export class PhoneFiles {
  private readonly files = new Map<string, string>();

  readonly replies = {
    'Filesystem.writeFile': ({ path, data }: File & { data: string }) => {
      this.files.set(path, data);
      return { uri: `file:///data/${path}` };
    },
    'Filesystem.readFile': ({ path }: File) => ({ data: this.find(path) }),
    'Filesystem.deleteFile': ({ path }: File) => {
      // Throws for a missing file, which `delete` would silently accept.
      this.find(path);
      this.files.delete(path);
    },
    'Filesystem.rmdir': ({ path }: File) => {
      for (const file of this.names) if (file.startsWith(`${path}/`)) this.files.delete(file);
    },
    'Filesystem.readdir': ({ path }: File) => {
      // The root is the empty path and gets no slash, so it matches every file.
      const folder = path && `${path}/`;
      const filesInFolder = [...this.files.keys()].filter((file) => file.startsWith(folder));
      if (folder && filesInFolder.length === 0) throw new Error('Directory does not exist');
      return { files: filesInFolder.map((file) => ({ name: file.slice(folder.length) })) };
    },
  };

  get names(): readonly string[] {
    return [...this.files.keys()];
  }

  private find(path: string): string {
    const data = this.files.get(path);
    if (data === undefined) throw new Error('File does not exist');
    return data;
  }
}
