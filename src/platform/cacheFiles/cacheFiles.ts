/** Temporary files, needed until they are sent. */
export interface CacheFiles {
  /** Their folder, without a slash at its end. */
  folder: string;
  /** Replaces an existing file. */
  write(path: string, text: string): Promise<void>;
  /** Packs files, including log files, into one archive. */
  zip(paths: string[], target: string): Promise<void>;
  remove(path: string): Promise<void>;
}

export const nameOf = (path: string): string => path.slice(path.search(/[^/\\]*$/));
