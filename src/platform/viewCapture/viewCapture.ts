/** A view of the screen as a picture. */
export interface CaptureView {
  /** In base64, with or without "data:image/…;base64," before it. Empty where there is none to be had. */
  capture(): Promise<string>;
}
