/*
 * Decides from a card's model and firmware version which features it can use. The gates hold
 * minimum versions by model, and one private check compares them with the version given at
 * construction. Nothing is read from the card here, so after a firmware update a new object is
 * needed.
 */
import { RoCard, UvoCard } from '@/coins/firmware.table';
import { CardType } from '@/utils/cardId';
import { getNewSeVersion } from './cardModels';

/** The minimum firmware version for a feature, by model. Other models have always supported it. */
type Gate = Partial<Record<CardType, number>>;

const btcRbf: Gate = { [CardType.UVO]: UvoCard.SeVersion330 };
const btcRbfConfigurable: Gate = { [CardType.UVO]: UvoCard.SeVersion332 };
const solSmartTx: Gate = { [CardType.UVO]: UvoCard.SeVersion336 };
const xrpMemoTx: Gate = { [CardType.UVO]: UvoCard.SeVersion345, [CardType.RO]: RoCard.SeVersion16 };

/** The features of a card's firmware. */
export class CardVersionSupport {
  constructor(
    readonly cardType: CardType,
    readonly cardSeVersion: number,
  ) {}

  #passes(gate: Gate): boolean {
    // A model missing from the gate passes at any version: an RO card passes btcRbf, while a UVO
    // card needs at least UvoCard.SeVersion330.
    const minimum = gate[this.cardType];
    return minimum === undefined || this.isSeVersionAtLeast(minimum);
  }

  isSupportedBtcRbf = (): boolean => this.#passes(btcRbf);
  isBtcRbfConfigurable = (): boolean => this.#passes(btcRbfConfigurable);
  isSupportSolSmartTx = (): boolean => this.#passes(solSmartTx);
  isSupportXrpMemoTx = (): boolean => this.#passes(xrpMemoTx);

  /** Only for Ro cards. */
  isSupportChangePairingPassword = (): boolean =>
    this.cardType === CardType.RO && this.isSeVersionAtLeast(RoCard.SeVersion103);

  isSeVersionAtLeast = (minimum: number): boolean => this.cardSeVersion >= minimum;

  isTheLatestSeVersion = (): boolean => this.isSeVersionAtLeast(getNewSeVersion(this.cardType));
}
