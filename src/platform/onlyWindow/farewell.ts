/** What a window says that has given the application to another one. */
export interface Farewell {
  message: string;
  /** Leads back here. */
  link: string;
}
