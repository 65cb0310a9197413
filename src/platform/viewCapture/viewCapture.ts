/** Captures a view as an image. */
export interface CaptureView {
  /** In base64, with or without the prefix "data:image/…;base64,". Empty if it isn't possible. */
  capture(): Promise<string>;
}
