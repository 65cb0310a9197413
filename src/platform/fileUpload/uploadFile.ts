/** A file to upload. */
export interface UploadFile {
  uri: string;
  /** Its MIME type. */
  type: string;
  name: string;
}
