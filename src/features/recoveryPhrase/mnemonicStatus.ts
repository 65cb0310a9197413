/** The state of an entered phrase. It is only checked when the input has ended. */
export enum MnemonicStatus {
  None = 'None',
  Valid = 'Valid',
  Invalid = 'Invalid',
}
