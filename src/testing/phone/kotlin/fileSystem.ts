/*
 * Keeps the app's files as a set of addresses without contents. The set lies in the phone's
 * memory, so it outlives a launch, and a picture that another fake adds to it can be found and
 * deleted here. Files and folders share their code and differ in how `uri` ends.
 */
import type { KotlinFake } from '../Phone';

/** The addresses of the app's files. A folder exists as long as it holds one. */
export const files = () => new Set<string>();

export const fake: KotlinFake = (phone) => {
  const stored = phone.memory(files);

  abstract class FileSystemPath {
    constructor(readonly address: string) {}

    abstract get uri(): string;
    validatePath() {}
    get held() {
      return [...stored].filter(
        (file) => file === this.uri || (this.uri.endsWith('/') && file.startsWith(this.uri)),
      );
    }
    get exists() {
      return this.held.length > 0;
    }
    delete() {
      if (!this.exists) throw new Error(`uri '${this.uri}' does not exist`);
      this.held.forEach((file) => stored.delete(file));
    }
  }

  return {
    FileSystem: {
      documentDirectory: 'file:///files/',
      cacheDirectory: 'file:///cache/',
      FileSystemFile: class extends FileSystemPath {
        get uri() {
          return this.address.replace(/\/$/, '');
        }
      },
      FileSystemDirectory: class extends FileSystemPath {
        get uri() {
          return this.address.replace(/\/?$/, '/');
        }
        listAsRecords() {
          return this.held.map((uri) => ({ uri, isDirectory: false }));
        }
      },
    },
  };
};
