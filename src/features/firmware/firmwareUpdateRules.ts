import {
  CardNoAppletError,
  FirmwareUpdateFailCheckCardIdError,
  FirmwareUpdateFailError,
} from 'card/errors/cardErrors';
import { named } from '@/utils/names';

export const FirmwareUpdateState = named(['Available', 'InProgress', 'FullyUpdated']);
export type FirmwareUpdateState = keyof typeof FirmwareUpdateState;

interface UpdateFacts {
  /** Installs the firmware regardless of the versions. */
  testMode: boolean;
  isUpdating: boolean;
  currentSeVersion: number;
  newSeVersion: number;
  hasNewMcu: boolean;
}

export function toFirmwareUpdateState(facts: UpdateFacts): FirmwareUpdateState {
  if (facts.isUpdating) return FirmwareUpdateState.InProgress;
  const isOutdated = facts.currentSeVersion < facts.newSeVersion || facts.hasNewMcu;
  return facts.testMode || isOutdated ? FirmwareUpdateState.Available : FirmwareUpdateState.FullyUpdated;
}

/** The card's ID can't be read and isn't known, so the user must enter it. */
export class UserShouldInputCardIdError extends Error {
  override readonly name = 'UserShouldInputCardIdError';
}

/** The update would erase the wallet, and the user hasn't agreed to that. */
export class UpdateEmptiesCardError extends Error {
  override readonly name = 'UpdateEmptiesCardError';
  constructor(
    readonly cardId: string,
    /** True if the firmware is too old to keep a wallet. False if it doesn't start or respond. */
    readonly isTooOld: boolean,
  ) {
    super();
  }
}

/** How the page handles a failed update. */
export enum FirmwareUpdateErrorAction {
  ShowUpdateFailedAlert = 'showUpdateFailedAlert',
  AskUserToInputCardId = 'askUserToInputCardId',
  ShowCheckCardIdAlert = 'showCheckCardIdAlert',
  /** The connection shows the error. */
  Unhandled = 'unhandled',
}

const Action = FirmwareUpdateErrorAction;

const reactions: [new (...args: never[]) => Error, FirmwareUpdateErrorAction][] = [
  [FirmwareUpdateFailError, Action.ShowUpdateFailedAlert],
  [CardNoAppletError, Action.ShowUpdateFailedAlert],
  [UserShouldInputCardIdError, Action.AskUserToInputCardId],
  [FirmwareUpdateFailCheckCardIdError, Action.ShowCheckCardIdAlert],
];

export const FirmwareUpdateErrorMapper = {
  toAction: (error: unknown): FirmwareUpdateErrorAction =>
    reactions.find(([errorClass]) => error instanceof errorClass)?.[1] ?? Action.Unhandled,
};

/** Whether a text is a valid number as printed on Ro cards. */
export const isRoCardNumber = (text: string): boolean => /^(QDR|QDN)\d{6}$/.test(text);
