/** The steps for a new phrase. */
export enum SetupMnemonicState {
  /** The user writes it down. */
  generate = 'generate',
  /** The user selects its words in order. */
  validate = 'validate',
  finish = 'finish',
}
