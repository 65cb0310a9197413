/** Files that only have to live until they have been sent. */
export interface CacheFiles {
  /** Their folder, without a slash at its end. */
  folder: string;
  /** In place of what stood there. */
  write(path: string, text: string): Promise<void>;
  /** Packs files, log files among them, into one archive, each under its own name. */
  zip(paths: string[], target: string): Promise<void>;
  remove(path: string): Promise<void>;
}

export const nameOf = (path: string): string => path.slice(path.search(/[^/\\]*$/));
