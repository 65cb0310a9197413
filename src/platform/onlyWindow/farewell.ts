/** The text in a window after another window has taken over. */
export interface Farewell {
  message: string;
  /** The text of the link that reopens the app here. */
  link: string;
}
