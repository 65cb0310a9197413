/** How an entered phrase stands: not judged yet, or judged when the typing ended. */
export enum MnemonicStatus {
  None = 'None',
  Valid = 'Valid',
  Invalid = 'Invalid',
}
