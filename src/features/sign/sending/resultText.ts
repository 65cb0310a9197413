import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { isApproveUiDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import { PRESENTATIONS } from '@/chains/wallet/presentation';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import type { Wallet } from '@/chains/wallet/wallet';
import type { TxDeed, TxNote } from '@/services/history/txDeeds';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { readDecimal } from '@/utils/amounts';
import { signOfChange } from '../confirmation/changes/assetChangeItems';
import { ASSET_CHANGES } from '../confirmation/changes/assetChanges.table';
import type { AmountInfo, UiAssetChangeItem } from '../confirmation/changes/transactionInfo';
import { ServiceType, type TxTrackingData } from '../txTrackingData';

/** Payments for something that arrives later and elsewhere. "Sent" alone would sound like a loss. */
const PAID_FOR: { [service in ServiceType]?: [title: TextKey, deed: TxDeed] } = {
  [ServiceType.CryptoExchange]: ['tx_done_pay', 'swap'],
  [ServiceType.Bridge]: ['tx_done_pay', 'payout'],
  [ServiceType.Earn]: ['tx_done_stake', 'stake'],
};

/** The purpose of calls to a partner's contract, which the changes don't show. */
const CALLED_FOR: { [action in ServiceAction]?: [title: TextKey, deed: TxDeed] } = {
  [ServiceAction.UNSTAKING]: ['tx_done_unstake', 'unstake'],
  [ServiceAction.MINT]: ['tx_done_claim', 'claim'],
};

const PLAIN = { coinType: '', tokenType: TokenType.Coin, transactionType: AssetChangeType.Send };

interface Result {
  title: TextKey;
  /** The amounts that moved, or the allowance. */
  amounts: string;
  /** For the history. Undefined if it can derive the text itself. */
  note?: Omit<TxNote, 'txId'>;
}

const toText = ({ amountInfo: { amount, symbol }, tokenType, transactionType }: UiAssetChangeItem): string =>
  tokenType === TokenType.NFT && amount === '1'
    ? symbol
    : `${signOfChange(amount, transactionType)}${stringToLocalForDisplay(amount)} ${symbol}`;

function describeAllowance(ui: UiDisplayType, { amount, symbol }: AmountInfo): Result {
  const limit = readDecimal(amount);
  const isTakenBack =
    ui === UiDisplayType.RevokeSingleNFT || ui === UiDisplayType.RevokeAllNFT || !!limit?.isZero();
  if (isTakenBack) return { title: 'tx_done_forbid', amounts: symbol, note: { deed: 'allowEnd' } };
  // Unlimited allowances are shown as a word.
  const amounts = limit
    ? i18n.t('tx_done_upTo', { amount: `${stringToLocalForDisplay(amount)} ${symbol}` })
    : `${amount} ${symbol}`.trim();
  return { title: 'tx_done_allow', amounts, note: { deed: 'allow' } };
}

/** What a confirmed request is for. Undefined if the history can tell by itself. */
export function findDeed(
  wallet: Wallet,
  rawData: RawData,
  changes: readonly UiAssetChangeItem[],
  { serviceType, action }: TxTrackingData,
): Result['note'] {
  const ui = wallet.getUiDisplayType(rawData);
  // For NFTs, it is the ID of one of them, or 0.
  const amount = ui === UiDisplayType.Approve ? wallet.getDisplayApproveAmount(rawData) : '';
  return describeResult(ui, changes, { amount, symbol: '' }, serviceType, action, rawData.txOrigin).note;
}

/** The confirmed changes in the past tense. */
export function describeResult(
  ui: UiDisplayType,
  changes: readonly UiAssetChangeItem[],
  /** The request's own amount: for allowances, and for requests that were confirmed earlier. */
  own: AmountInfo,
  service: ServiceType,
  action = ServiceAction.NONE,
  txOrigin?: TxOrigin,
): Result {
  if (isApproveUiDisplayType(ui)) return describeAllowance(ui, own);
  const { change: ownKind } = PRESENTATIONS[ui];
  // A stake that returns shares is still a stake.
  const main =
    changes.find(({ transactionType }) => ASSET_CHANGES[transactionType].done)?.transactionType ?? ownKind;
  const told = changes.filter(({ transactionType }) => transactionType === main);
  const amounts = told.map(toText).join('\n');
  if (!changes.length && ui === UiDisplayType.Transfer && readDecimal(own.amount)?.gt(0)) {
    const item = { ...PLAIN, amountInfo: own };
    return describeResult(ui, [item], own, service, action, txOrigin);
  }
  const { done, direction } = main ? ASSET_CHANGES[main] : {};
  if (done) {
    const [only] = told;
    // Lending pays at once. A vault pays hours later, in a transaction that is listed as received.
    const isPaidLater = ui === UiDisplayType.GauntletWithdraw && main === AssetChangeType.GauntletWithdraw;
    const amount = only && {
      value: only.amountInfo.amount,
      symbol: only.amountInfo.symbol,
      direction: isPaidLater ? 0 : (direction ?? 0),
    };
    return { title: done.title, amounts, note: { deed: done.deed, amount } };
  }
  const [called, calledDeed] = CALLED_FOR[action] ?? [];
  if (called && calledDeed) return { title: called, amounts, note: { deed: calledDeed } };
  // What pays for an order is known without its changes, which the phone's wallet can't read from a call.
  if (txOrigin !== TxOrigin.Order && (!told.length || told.length < changes.length))
    return { title: 'tx_done_other', amounts };
  const [title = 'tx_title_sent', deed] = PAID_FOR[service] ?? [];
  return { title, amounts, note: deed && { deed } };
}
