/** The app's own documents. Paths are relative to their folder. */
export interface Files {
  exists(path: string): Promise<boolean>;
  /** Creates missing folders and replaces an existing file. */
  write(path: string, bytes: Uint8Array): Promise<void>;
  read(path: string): Promise<Uint8Array>;
  remove(path: string): Promise<void>;
  /** Including its content. */
  removeFolder(path: string): Promise<void>;
}
