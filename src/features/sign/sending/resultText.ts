import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { isApproveUiDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import { PRESENTATIONS } from '@/chains/wallet/presentation';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { readDecimal } from '@/utils/amounts';
import { signOfChange } from '../confirmation/changes/assetChangeItems';
import { ASSET_CHANGES } from '../confirmation/changes/assetChanges.table';
import type { AmountInfo, UiAssetChangeItem } from '../confirmation/changes/transactionInfo';
import { ServiceType } from '../txTrackingData';

/** These payments are for something that comes later, elsewhere. "Sent" alone would sound as if they were gone. */
const PAID_FOR: { [service in ServiceType]?: TextKey } = {
  [ServiceType.CryptoExchange]: 'tx_done_pay',
  [ServiceType.Bridge]: 'tx_done_pay',
  [ServiceType.Tronify]: 'tx_done_pay',
  [ServiceType.Earn]: 'tx_done_stake',
};

interface Result {
  title: TextKey;
  /** What moved, or how far an allowance goes. */
  amounts: string;
}

const toText = ({ amountInfo: { amount, symbol }, tokenType, transactionType }: UiAssetChangeItem): string =>
  tokenType === TokenType.NFT && amount === '1'
    ? symbol
    : `${signOfChange(amount, transactionType)}${stringToLocalForDisplay(amount)} ${symbol}`;

function describeAllowance(ui: UiDisplayType, { amount, symbol }: AmountInfo): Result {
  const limit = readDecimal(amount);
  const isTakenBack =
    ui === UiDisplayType.RevokeSingleNFT || ui === UiDisplayType.RevokeAllNFT || !!limit?.isZero();
  if (isTakenBack) return { title: 'tx_done_forbid', amounts: symbol };
  // An allowance without a limit is said in a word.
  const amounts = limit
    ? i18n.t('tx_done_upTo', { amount: `${stringToLocalForDisplay(amount)} ${symbol}` })
    : `${amount} ${symbol}`.trim();
  return { title: 'tx_done_allow', amounts };
}

/** What the confirmation promised, in the past. */
export function describeResult(
  ui: UiDisplayType,
  changes: readonly UiAssetChangeItem[],
  allowance: AmountInfo,
  service: ServiceType,
): Result {
  if (isApproveUiDisplayType(ui)) return describeAllowance(ui, allowance);
  const { change: ownKind } = PRESENTATIONS[ui];
  const sent = changes.filter(({ transactionType }) => transactionType === AssetChangeType.Send);
  // A stake may bring shares in return: it is a stake all the same.
  const main =
    changes.find(({ transactionType }) => ASSET_CHANGES[transactionType].done !== 'tx_done_other')
      ?.transactionType ?? (ownKind === AssetChangeType.Send ? undefined : ownKind);
  const told = main ? changes.filter(({ transactionType }) => transactionType === main) : sent;
  const amounts = told.map(toText).join('\n');
  if (main) return { title: ASSET_CHANGES[main].done, amounts };
  const isPayment = sent.length > 0 && sent.length === changes.length;
  return { title: isPayment ? (PAID_FOR[service] ?? 'tx_title_sent') : 'tx_done_other', amounts };
}
