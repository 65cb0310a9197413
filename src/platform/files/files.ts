/** Files among the application's own documents, by their path from there. */
export interface Files {
  exists(path: string): Promise<boolean>;
  /** Makes the folders on the way; takes the place of an earlier file. */
  write(path: string, bytes: Uint8Array): Promise<void>;
  read(path: string): Promise<Uint8Array>;
  remove(path: string): Promise<void>;
  /** With all that is in it. */
  removeFolder(path: string): Promise<void>;
}
