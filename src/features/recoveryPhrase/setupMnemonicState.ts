/** Where somebody stands with a new phrase. */
export enum SetupMnemonicState {
  /** Writing it down. */
  generate = 'generate',
  /** Picking its words in their order. */
  validate = 'validate',
  finish = 'finish',
}
