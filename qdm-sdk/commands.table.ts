/** The codes of the M card's language. Its commands are supplied by the maker of the cards. */
import type { COMMAND } from 'maker-data/mCommands.table';

export type CommandName = keyof typeof COMMAND;

/** Status words, in capitals. */
export const RESPONSE = {
  SUCCESS: '9000',
  /** The user rejected the request on the card. */
  CANCELED: '7F00',
  /** The answer to the greeting of an app that the card doesn't know. */
  NOT_PAIRED: '6982',
  NO_APPLET: '6A82',
} as const;

export const DFU_RESPONSE = {
  SUCCESS: '00',
  // The underscore is a full-width character, because callers use exactly this name.
  RECHARGING＿ERROR: '02',
} as const;
