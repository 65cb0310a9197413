/*
 * Decides from four facts about a card what its activation does next. The rules are tried from top
 * to bottom, and a card that matches none has to register this phone first.
 */
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { named } from '@/utils/names';

export const ActivateCardState = named([
  'GoToCreationOrRecovery',
  'GoToLockedCard',
  'GoToPairingPassword',
  'RecoverCoins',
  'RegisterDevice',
]);
/**
 * Shares its name with the object above, so one import gives both the values and their type.
 */
export type ActivateCardState = keyof typeof ActivateCardState;

type PairingFacts = Pick<
  ConnectedCardInfo,
  'isCardRecognized' | 'walletStatus' | 'freezeStatus' | 'pairStatus'
>;

const State = ActivateCardState;

/** The next step for the selected card. The first match applies. */
const rules: [(card: PairingFacts) => boolean, ActivateCardState][] = [
  [card => card.isCardRecognized && card.walletStatus, State.RecoverCoins],
  [card => card.isCardRecognized, State.GoToCreationOrRecovery],
  [card => card.freezeStatus, State.GoToLockedCard],
  [card => card.pairStatus, State.GoToPairingPassword],
];

export const ActivateCardStateMapper = {
  // A recognized card with a wallet fits the first two rules and gets `RecoverCoins`. An
  // unrecognized one that is both frozen and has `pairStatus` gets `GoToLockedCard`.
  activate: (card: PairingFacts): ActivateCardState =>
    rules.find(([holds]) => holds(card))?.[1] ?? State.RegisterDevice,
};
