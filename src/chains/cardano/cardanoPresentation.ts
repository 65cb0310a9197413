/** How requests on Cardano are decoded and presented. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { bech32 } from '@scure/base';
import { isToken } from '@/coins/coinType';
import { i18n } from '@/ui/i18n/i18n';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { AssetChangeType } from '../wallet/assetChange';
import { TableDisplayAdapter, TRANSFER } from '../wallet/displayAdapter';
import { CardDisplayType, TxFlow, UiDisplayType } from '../wallet/kinds';
import type { Kinds } from '../wallet/presentation';
import { DefaultRawDataParser } from '../wallet/rawDataParser';
import { AdaDataType, type AdaRawData, getStakeDeposit } from './adaRawData';

/** Delegated ADA stays in the wallet. Only the deposit moves: it is paid at the start and refunded at the end. */
const deposit = { amount: getStakeDeposit, change: AssetChangeType.Deposit };
/** Pools are displayed by their bech32 ID ("pool1…"). */
const validators = ({ stakePoolId }: AdaRawData) =>
  stakePoolId ? [bech32.encode('pool', bech32.toWords(hexToBytes(stakePoolId)))] : [];

/**
 * Rows without `amount`, such as `delegate` and `alwaysAbstain`, leave the ADA where it is.
 * `deregister` takes the same `getStakeDeposit` as `register` but reports it as a withdrawal,
 * because the deposit flows back. `registerAndDelegate` has the card type of a plain delegation,
 * so only its deposit and its note set it apart.
 */
const KINDS: Kinds<AdaDataType, AdaRawData> = {
  [AdaDataType.transfer]: TRANSFER,
  [AdaDataType.message]: { ui: UiDisplayType.Message, card: CardDisplayType.Message },
  [AdaDataType.delegate]: { ui: UiDisplayType.Stake, card: CardDisplayType.Delegate, validators },
  [AdaDataType.register]: { ui: UiDisplayType.Stake, card: CardDisplayType.Register, ...deposit },
  [AdaDataType.registerAndDelegate]: {
    ui: UiDisplayType.Stake,
    card: CardDisplayType.Delegate,
    ...deposit,
    validators,
    note: 'tx_des_adaStakeNote',
  },
  [AdaDataType.deregister]: {
    ui: UiDisplayType.Unstake,
    card: CardDisplayType.Deregister,
    amount: getStakeDeposit,
    change: AssetChangeType.Withdraw,
  },
  [AdaDataType.withdraw]: {
    ui: UiDisplayType.Withdraw,
    card: CardDisplayType.Withdraw,
    // The request itself names the reward, unlike the deposit, which `getStakeDeposit` works out.
    amount: ({ withdrawAmount }) => withdrawAmount,
    change: AssetChangeType.ClaimReward,
  },
  [AdaDataType.alwaysAbstain]: { ui: UiDisplayType.Abstain, card: CardDisplayType.Abstain },
};

/**
 * The table answers most questions; the overrides below add only what depends on a single request.
 */
export class CardanoDisplayAdapter extends TableDisplayAdapter<AdaRawData> {
  constructor() {
    super(KINDS);
  }

  /**
   * A request without a message yields empty text, so callers get a string in either case.
   */
  override getDisplayMessage = ({ signingMessage = '' }: AdaRawData): string => signingMessage;

  /** Mentions the minimum ADA that is sent along with a token. */
  override async fetchNote(rawData: AdaRawData): Promise<string | undefined> {
    // `estimateTxFee` sets `minAda` for token payments only. For ADA, and before there is an
    // estimate, the note of the base class applies.
    const { minAda } = rawData.fee ?? {};
    return minAda
      ? i18n.t('tx_des_adaWithToken', { amount: toShownAmount(minAda) })
      : super.fetchNote(rawData);
  }
}

export class CardanoRawDataParser extends DefaultRawDataParser {
  /**
   * A missing coin type throws instead of passing as a coin, since a token's payment would
   * otherwise take the wrong flow.
   */
  override getTxFlow({ coinType }: AdaRawData): TxFlow {
    if (!coinType) throw new Error('CardanoRawDataParser.getTxFlow >>> adaRawData.coinType is undefined');
    return isToken(coinType) ? TxFlow.Token : TxFlow.Coin;
  }
}
