import type { Outside } from './outside';
import { SharedObject } from './unknown';

/** Files by their addresses. Of each only the size is kept. */
export function createFileSystem({ downloads: { files } }: Outside) {
  class FileSystemPath extends SharedObject {
    constructor(readonly uri: string) {
      super();
    }
    validatePath() {}
  }
  class FileSystemFile extends FileSystemPath {
    get exists() {
      return files.has(this.uri);
    }
    get size() {
      return files.get(this.uri) ?? 0;
    }
    get type() {
      return this.uri.endsWith('.jpg') ? 'image/jpeg' : '';
    }
    async bytes() {
      return new Uint8Array(this.size);
    }
    delete() {
      if (!files.delete(this.uri)) throw new Error(`There is no ${this.uri}`);
    }
  }
  class FileSystemDirectory extends FileSystemPath {
    get exists() {
      return this.listAsRecords().length > 0;
    }
    delete() {
      for (const { uri } of this.listAsRecords()) files.delete(uri);
    }
    listAsRecords() {
      return [...files.keys()].filter(uri => uri.startsWith(this.uri)).map(uri => ({ uri, isDirectory: false }));
    }
  }
  return {
    FileSystemFile,
    FileSystemDirectory,
    documentDirectory: 'file:///documents/',
    cacheDirectory: 'file:///cache/',
  };
}
