import {
  CardNoAppletError,
  FirmwareUpdateFailCheckCardIdError,
  FirmwareUpdateFailError,
} from 'card/errors/cardErrors';
import { named } from '@/utils/names';

export const FirmwareUpdateState = named(['Available', 'InProgress', 'FullyUpdated']);
export type FirmwareUpdateState = keyof typeof FirmwareUpdateState;

interface UpdateFacts {
  /** Installs whatever the versions say. */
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

/** The card can't tell its ID and none was given: the user has to type it. */
export class UserShouldInputCardIdError extends Error {
  override readonly name = 'UserShouldInputCardIdError';
}

/** The card can't keep its wallet over an update, and nobody has agreed to that. */
export class UpdateEmptiesCardError extends Error {
  override readonly name = 'UpdateEmptiesCardError';
  constructor(
    readonly cardId: string,
    /** Its firmware never could. Otherwise it doesn't start any more, or refuses to. */
    readonly isTooOld: boolean,
  ) {
    super();
  }
}

/** What a page does about a failed update. */
export enum FirmwareUpdateErrorAction {
  ShowUpdateFailedAlert = 'showUpdateFailedAlert',
  AskUserToInputCardId = 'askUserToInputCardId',
  ShowCheckCardIdAlert = 'showCheckCardIdAlert',
  /** Nothing: the connection tells it. */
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

/** What is printed on a card that is held to the phone. */
export const isRoCardNumber = (text: string): boolean => /^(QDR|QDN)\d{6}$/.test(text);
