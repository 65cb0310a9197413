/** How requests on Polkadot and Kusama are presented. */
import { decodeAddress, encodeAddress } from 'coin-packages/polkadot/address';
import { TableDisplayAdapter, TRANSFER } from '../wallet/displayAdapter';
import { CardDisplayType, UiDisplayType } from '../wallet/kinds';
import type { Kinds } from '../wallet/presentation';
import { PolkadotDataType, type PolkadotRawData } from './polkadotRawData';

/**
 * One row for each kind of request: its name on the phone, its name on the card and the field that
 * holds its amount. The amounts are read by functions, because each kind keeps its amount in a
 * field of its own.
 */
const KINDS: Kinds<PolkadotDataType, PolkadotRawData> = {
  [PolkadotDataType.transfer]: TRANSFER,
  [PolkadotDataType.bond]: {
    ui: UiDisplayType.Bond,
    card: CardDisplayType.Bond,
    amount: ({ bondingAmount }) => bondingAmount,
  },
  [PolkadotDataType.bondExtra]: {
    ui: UiDisplayType.BondExtra,
    card: CardDisplayType.BondExtra,
    amount: ({ bondingAmount }) => bondingAmount,
  },
  [PolkadotDataType.nominate]: {
    ui: UiDisplayType.Nominate,
    card: CardDisplayType.Nominate,
    // Falls back to the bonded amount only if the field is null or undefined: a "0" is shown as it
    // is.
    amount: ({ nominateAmount, bondingAmount }) => nominateAmount ?? bondingAmount,
    // Without a validator the list is empty, so a request can be shown before one is chosen.
    validators: ({ validator }) => validator?.addresses ?? [],
  },
  // No amount: the stake stays bonded, and is shown when it is unbonded.
  [PolkadotDataType.chill]: { ui: UiDisplayType.Chill, card: CardDisplayType.Chill },
  [PolkadotDataType.unbound]: {
    ui: UiDisplayType.Unbond,
    card: CardDisplayType.Unbond,
    amount: ({ unboundingAmount }) => unboundingAmount,
  },
  [PolkadotDataType.withdraw]: {
    ui: UiDisplayType.DotWithdraw,
    card: CardDisplayType.Withdraw,
    amount: ({ withdrawAmount }) => withdrawAmount,
  },
};

export class PolkadotDisplayAdapter extends TableDisplayAdapter<PolkadotRawData> {
  constructor() {
    super(KINDS);
  }

  /** The network's own form: recipients may be named in the generic one. */
  override findAccountOnCard({ dataType, fromAddress, toAddress }: PolkadotRawData): string | undefined {
    // The other kinds pay no recipient, so there is no second form to tell of.
    if (dataType !== PolkadotDataType.transfer) return undefined;
    // The prefix is taken from the sender's address. A recipient given with prefix 42 and paid
    // from an address with prefix 0 gives the form with 0; one already written that way gives
    // undefined.
    const shown = encodeAddress(decodeAddress(toAddress).accountId, decodeAddress(fromAddress).network);
    return shown === toAddress ? undefined : shown;
  }
}
