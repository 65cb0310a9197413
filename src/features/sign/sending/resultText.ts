import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { isApproveUiDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import { PRESENTATIONS } from '@/chains/wallet/presentation';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import type { Wallet } from '@/chains/wallet/wallet';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { TxNote } from '@/services/history/txDeeds';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { readDecimal } from '@/utils/amounts';
import { isSameText } from '@/utils/texts';
import { signOfChange } from '../confirmation/changes/assetChangeItems';
import { ASSET_CHANGES, type Done } from '../confirmation/changes/assetChanges.table';
import type { AmountInfo, UiAssetChangeItem } from '../confirmation/changes/transactionInfo';
import { ServiceType, type TxTrackingData } from '../txTrackingData';

const OTHER: Done = { title: 'tx_done_other' };
const SENT: Done = { title: 'tx_title_sent', press: 'wallet_btn_send' };

/** Payments for something that arrives later and elsewhere. "Sent" alone would sound like a loss. */
const PAID_FOR: { [service in ServiceType]?: Done } = {
  [ServiceType.CryptoExchange]: { title: 'tx_done_pay', deed: 'swap', press: 'swap_btn_swap' },
  [ServiceType.Bridge]: {
    title: 'tx_done_pay',
    deed: 'payout',
    press: 'bridgeXyz_profile_offramp_start_title',
  },
  [ServiceType.Earn]: { title: 'tx_done_stake', deed: 'stake', press: 'staking_btn_stake' },
  // With an amount, it would seem to be paid twice.
  [ServiceType.TxAccelerate]: { ...SENT, press: 'btn_bumpFee', isWhole: true },
};

/** The purpose of calls to a partner's contract, which the changes don't show. */
const CALLED_FOR: { [action in ServiceAction]?: Done } = {
  [ServiceAction.UNSTAKING]: { title: 'tx_done_unstake', deed: 'unstake', press: 'staking_btn_unstake' },
  [ServiceAction.MINT]: { title: 'tx_done_claim', deed: 'claim', press: 'cmm_mint', isWhole: true },
};

const PLAIN = { coinType: '', tokenType: TokenType.Coin, transactionType: AssetChangeType.Send };

interface Result {
  title: TextKey;
  /** What the button says that leads there, such as "Send 0.25 ETH". */
  press: string;
  /** The amounts that moved, or the allowance. */
  amounts: string;
  /** The same without a sign: "− 0.25 ETH" and "Nothing was sent" together would read as a loss. */
  sums: string;
  /** For the history. Undefined if it can derive the text itself. */
  note?: Omit<TxNote, 'txId'>;
}

const isPiece = ({ amountInfo, tokenType }: UiAssetChangeItem): boolean =>
  tokenType === TokenType.NFT && amountInfo.amount === '1';

const isOf =
  (asked: CoinType) =>
  ({ coinType }: UiAssetChangeItem): boolean =>
    isSameText(coinType, asked);

const toUnsignedText = (item: UiAssetChangeItem): string => {
  const { amount, symbol } = item.amountInfo;
  return isPiece(item) ? symbol : `${stringToLocalForDisplay(amount)} ${symbol}`;
};

const toText = (item: UiAssetChangeItem): string =>
  (isPiece(item) ? '' : signOfChange(item.amountInfo.amount, item.transactionType)) + toUnsignedText(item);

/** Longer ones would be too small to read, such as the names of strangers’ tokens. The sheet shows them. */
const MOST_IN_BUTTON = 30;

function getPressText(
  { press = 'tx_btn_confirm', isWhole }: Done,
  told: readonly UiAssetChangeItem[],
): string {
  const verb = i18n.t(press);
  const [only, ...others] = told;
  const amount = only && !others.length ? toUnsignedText(only) : '';
  const isAlone = press === 'tx_btn_confirm' || isWhole || !amount || amount.length > MOST_IN_BUTTON;
  return isAlone ? verb : i18n.t('tx_btn_pay', { verb, amount });
}

function describeAllowance(ui: UiDisplayType, { amount, symbol }: AmountInfo): Result {
  const limit = readDecimal(amount);
  const isTakenBack =
    ui === UiDisplayType.RevokeSingleNFT || ui === UiDisplayType.RevokeAllNFT || !!limit?.isZero();
  const press = i18n.t('tx_btn_confirm');
  if (isTakenBack)
    return { title: 'tx_done_forbid', press, amounts: symbol, sums: symbol, note: { deed: 'allowEnd' } };
  // Unlimited allowances are shown as a word.
  const amounts = limit
    ? i18n.t('tx_done_upTo', { amount: `${stringToLocalForDisplay(amount)} ${symbol}` })
    : `${amount} ${symbol}`.trim();
  return { title: 'tx_done_allow', press, amounts, sums: amounts, note: { deed: 'allow' } };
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
  return describeResult(ui, changes, { amount, symbol: '' }, serviceType, action, rawData).note;
}

/** The confirmed changes in the past tense. */
export function describeResult(
  ui: UiDisplayType,
  changes: readonly UiAssetChangeItem[],
  /** The request's own amount: for allowances, and for requests that were confirmed earlier. */
  own: AmountInfo,
  service: ServiceType,
  action = ServiceAction.NONE,
  request?: Pick<RawData, 'coinType' | 'txOrigin'>,
): Result {
  if (isApproveUiDisplayType(ui)) return describeAllowance(ui, own);
  const { change: ownKind } = PRESENTATIONS[ui];
  // A stake that returns shares is still a stake.
  const main =
    changes.find(({ transactionType }) => ASSET_CHANGES[transactionType].done)?.transactionType ?? ownKind;
  const told = changes.filter(({ transactionType }) => transactionType === main);
  const amounts = told.map(toText).join('\n');
  const isOrder = request?.txOrigin === TxOrigin.Order;
  // Beside a token, a fee for reaching another network can leave. Nobody swaps that.
  const ordered = isOrder && isToken(request.coinType) ? told.filter(isOf(request.coinType)) : told;
  if (!changes.length && ui === UiDisplayType.Transfer && readDecimal(own.amount)?.gt(0)) {
    const item = { ...PLAIN, amountInfo: own };
    return describeResult(ui, [item], own, service, action, request);
  }
  const toResult = (done: Done, amount?: TxNote['amount']): Result => ({
    title: done.title,
    press: getPressText(done, ordered),
    amounts,
    sums: told.map(toUnsignedText).join('\n'),
    note: done.deed && { deed: done.deed, amount },
  });
  const { done, direction } = main ? ASSET_CHANGES[main] : {};
  if (done) {
    const [only] = told;
    // Lending pays at once. A vault pays hours later, in a transaction that is listed as received.
    const isPaidLater = ui === UiDisplayType.GauntletWithdraw && main === AssetChangeType.GauntletWithdraw;
    return toResult(
      done,
      only && {
        value: only.amountInfo.amount,
        symbol: only.amountInfo.symbol,
        direction: isPaidLater ? 0 : (direction ?? 0),
      },
    );
  }
  const called = CALLED_FOR[action];
  if (called) return toResult(called);
  // What pays for an order is known without its changes, which the phone's wallet can't read from a call.
  if (!isOrder && (!told.length || told.length < changes.length)) return toResult(OTHER);
  return toResult(PAID_FOR[service] ?? SENT);
}
