/** A file of the phone on its way to a service. */
export interface UploadFile {
  uri: string;
  /** Its MIME type. */
  type: string;
  name: string;
}
