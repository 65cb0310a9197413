import { type ExchangeQuote, isCouldSwap } from '@/services/swap/quotes';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { readDecimal } from '@/utils/amounts';
import { canActivate } from './activateCoin';
import { ApproveType } from './approval';
import { getBalanceErrorText } from './balanceWarning';
import type { SwapCoin } from './swapCoins';

interface Facts {
  pay: SwapCoin;
  get: SwapCoin;
  /** The amount as typed. */
  amount: string;
  /** There is no wallet yet. */
  isGuest: boolean;
  canSign: boolean;
  hasPayAddress: boolean;
  toAddress: string;
  /** The balance of the paying address. Empty while it is unknown. */
  balance: string;
  /** The balance for the network fee, in the coin that pays it. */
  feeBalance?: string;
  /** What the network takes of it, as far as that is known. */
  fee?: string;
  feeSymbol: string;
  quote?: ExchangeQuote;
  /** The offer brings much less than it takes. */
  isLosing?: boolean;
  approveType?: ApproveType;
  /** The approval was sent, but isn't mined yet. */
  isApproving: boolean;
  /** A press is being handled, or it isn't known yet what can be spent. */
  isBusy: boolean;
}

export interface NextStep {
  /** A coin that the wallet lacks. The button adds it. */
  missing?: SwapCoin;
  /** The wallet can't have the coin that arrives: the button asks for an address elsewhere. */
  needsOtherAddress?: boolean;
  textKey: TextKey;
  canPress: boolean;
  /** A problem with the payment. */
  note?: string;
}

const TEXTS: Readonly<Record<ApproveType, TextKey>> = {
  [ApproveType.ApproveZero]: 'swap_btn_endApproval',
  [ApproveType.ApproveMax]: 'swap_btn_approve',
};

function findObstacle({ pay, amount, canSign, hasPayAddress, balance }: Facts): string | undefined {
  if (!canSign) return i18n.t('send_des_notYet');
  // The coin's own balance is that of all shown addresses.
  return hasPayAddress ? getBalanceErrorText({ ...pay, exchangeAmount: amount, balance }) : undefined;
}

/** Only warnings: the market's price may be wrong, and the network decides what a payment costs. */
function findWarning(facts: Facts): string | undefined {
  const { amount, quote, isLosing, feeBalance, fee, feeSymbol } = facts;
  // A provider that doesn't take this amount may name nothing for it.
  if (isLosing && quote && isCouldSwap(quote)) return i18n.t('ex_error_warning_confirmTransaction');
  const held = readDecimal(feeBalance);
  const isTooLittle = fee === undefined ? held?.isZero() : held?.lt(fee);
  return readDecimal(amount)?.gt(0) && isTooLittle
    ? i18n.t('sk_error_insufficientFee', { symbol: feeSymbol })
    : undefined;
}

/** With all addresses hidden, a coin is like one that was never added: adding it shows one again. */
const findMissing = ({ pay, get, isGuest, hasPayAddress, toAddress }: Facts): SwapCoin | undefined => {
  if (isGuest) return undefined;
  if (!hasPayAddress) return pay;
  return toAddress ? undefined : get;
};

/** The next action of the form's button, whether it is enabled, and why not. */
export function getNextStep(facts: Facts): NextStep {
  const { isGuest, hasPayAddress, toAddress, quote, approveType, isApproving, isBusy } = facts;
  const obstacle = findObstacle(facts);
  const note = obstacle ?? findWarning(facts);
  const missing = findMissing(facts);
  if (missing && !canActivate(missing))
    return { needsOtherAddress: true, textKey: 'swap_btn_otherAddress', canPress: true, note };
  if (missing) return { missing, textKey: 'swap_btn_addCoin', canPress: true, note };
  const isWaiting = isApproving || isBusy;
  const isFilled = !!quote && isCouldSwap(quote) && hasPayAddress && !!toAddress;
  return {
    textKey: isApproving ? 'swap_btn_approving' : approveType ? TEXTS[approveType] : 'swap_btn_swap',
    // For guests, the button leads to setting up a wallet.
    canPress: isGuest || (isFilled && !obstacle && !isWaiting),
    note,
  };
}
