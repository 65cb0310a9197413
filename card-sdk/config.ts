export { PathType } from './commands.table';

/** The part of a card that a command is for. */
export enum target {
  /** The secure element. */
  SE = 'SE',
  /** The microcontroller of the Uvo card. */
  MCU = 'MCU',
}
