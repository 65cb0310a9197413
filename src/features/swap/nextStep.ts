import { type ExchangeQuote, isCouldSwap } from '@/services/swap/quotes';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { readDecimal } from '@/utils/amounts';
import { ApproveType } from './approval';
import { getBalanceErrorText } from './balanceWarning';
import type { SwapCoin } from './swapCoins';

interface Facts {
  pay: SwapCoin;
  get: SwapCoin;
  /** As it was typed. */
  amount: string;
  /** Nobody has set up a wallet yet. */
  isGuest: boolean;
  canSign: boolean;
  hasPayAddress: boolean;
  toAddress: string;
  /** Of the address that pays; empty while it isn't known. */
  balance: string;
  /** In the coin that the network's fee is paid in. */
  feeBalance?: string;
  feeSymbol: string;
  quote?: ExchangeQuote;
  approveType?: ApproveType;
  /** The allowance was sent, and the network hasn't carried it out yet. */
  isApproving: boolean;
  /** A press is at work, or what the address can spend is still being counted. */
  isBusy: boolean;
}

export interface NextStep {
  /** The wallet lacks it: the button adds it. */
  missing?: SwapCoin;
  textKey: TextKey;
  canPress: boolean;
  /** What is wrong with the payment. */
  note?: string;
}

const TEXTS: Readonly<Record<ApproveType, TextKey>> = {
  [ApproveType.ApproveZero]: 'swap_btn_endApproval',
  [ApproveType.ApproveMax]: 'swap_btn_approve',
};

function findObstacle({ pay, amount, canSign, hasPayAddress, balance }: Facts): string | undefined {
  if (!canSign) return i18n.t('send_des_notYet');
  return hasPayAddress ? getBalanceErrorText({ exchangeAmount: amount, balance, ...pay }) : undefined;
}

/** The network says in the end whether it takes the payment. */
const findWarning = ({ amount, feeBalance, feeSymbol }: Facts): string | undefined =>
  readDecimal(amount)?.gt(0) && readDecimal(feeBalance)?.isZero()
    ? i18n.t('swap_des_noFee', { symbol: feeSymbol })
    : undefined;

const findMissing = ({ pay, get, isGuest, hasPayAddress, toAddress }: Facts): SwapCoin | undefined => {
  if (isGuest) return undefined;
  if (!pay.isUserAdded && !hasPayAddress) return pay;
  return !get.isUserAdded && !toAddress ? get : undefined;
};

/** What the button of the swap form does next, whether it can be pressed, and why not. */
export function getNextStep(facts: Facts): NextStep {
  const { isGuest, hasPayAddress, toAddress, quote, approveType, isApproving, isBusy } = facts;
  const obstacle = findObstacle(facts);
  const note = obstacle ?? findWarning(facts);
  const missing = findMissing(facts);
  if (missing) return { missing, textKey: 'swap_btn_addCoin', canPress: true, note };
  const isWaiting = isApproving || isBusy;
  const isFilled = !!quote && isCouldSwap(quote) && hasPayAddress && !!toAddress;
  return {
    textKey: isApproving ? 'swap_btn_approving' : approveType ? TEXTS[approveType] : 'swap_btn_swap',
    // A guest is asked to set up a wallet.
    canPress: isGuest || (isFilled && !obstacle && !isWaiting),
    note,
  };
}
