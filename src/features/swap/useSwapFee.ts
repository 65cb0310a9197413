import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { useWalletSafely } from '@/chains/useWallet';
import { TxOrigin } from '@/chains/wallet/rawData';
import { getMainCoin } from '@/coins/coinType';
import { isUnanswered } from '@/services/http/unanswered';
import { useOneCoinPriceByFilter } from '@/services/prices/priceHooks';
import { ExchangeFeeType, type ExchangeQuote, getFeeOnTop } from '@/services/swap/quotes';
import { useAmountInFiat } from '@/ui/amount/useAmountInFiat';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { readDecimal } from '@/utils/amounts';
import type { ChosenOwnAddress } from './useSwapAddresses';

/** The last address of an account key: nobody has ever used it. */
const UNUSED_INDEX = 2 ** 31 - 1;

interface Payment {
  from: ChosenOwnAddress;
  /** Of the paying address. Empty while it is unknown. */
  balance: string;
  quote?: ExchangeQuote;
  excludeInscription: boolean;
}

/** What it costs to pay an offer, as far as that is known before the order. */
export function useSwapFee({ from, balance, quote, excludeInscription }: Payment) {
  const { t } = useTranslation();
  const { wallet: held, address: payer } = from;
  const wallet = useWalletSafely(payer && held?.coinType);
  const { type, crossChainFee } = quote?.feeInfo ?? {};
  const amount = quote?.fromAmount ?? '';
  // Only its provider can tell what a contract takes.
  const isTransfer = type === ExchangeFeeType.PROVIDER && !crossChainFee;
  const canPay = !readDecimal(balance)?.lt(amount);

  const estimate = async () => {
    if (!wallet || !held || !payer || !isTransfer || !canPay) return undefined;
    const { coinType, extendedKey } = held;
    // Only the order names the provider's address. Mostly it's new, and a payment to a new one can cost twice as much.
    const toAddress = extendedKey
      ? await wallet.getAddressByExtendedKey({ extendedKey, index: UNUSED_INDEX })
      : payer.address;
    const fee = await wallet.estimateTxFee(
      createRawDataForSending({
        coinType,
        amount,
        selectedAddress: payer,
        toAddress,
        walletEntity: held,
        excludeInscription,
        txOrigin: TxOrigin.Order,
      }),
    );
    return { likely: fee.expectedAmount ?? fee.amount, needed: wallet.getNeededFee(fee) };
  };
  // New prices don't change it, and a refusal stays one.
  const { data } = useAnswer(
    () =>
      estimate().catch(error => {
        if (isUnanswered(error)) throw error;
        return undefined;
      }),
    [held?.coinType, payer?.address, amount, isTransfer, canPay, excludeInscription],
  );
  // As the offer says: another sum would look like another fee.
  const onTop = quote && crossChainFee ? getFeeOnTop(quote) : undefined;
  const price = useOneCoinPriceByFilter({ coinType: getMainCoin(held?.coinType ?? 'none') });
  const worth = useAmountInFiat({ usdRate: price?.usdRate }, onTop ?? data?.likely ?? '');
  return {
    /** In the coin that pays it. */
    needed: onTop ?? data?.needed,
    text: worth && t('swap_des_networkFee', { worth }),
  };
}
