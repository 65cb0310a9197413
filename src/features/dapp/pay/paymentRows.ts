/*
 * Turns the payment service's response into what a payment page shows: the merchant and price, the
 * rows to choose from, and the coin, amount and symbol of the chosen option. For the rows, the
 * options are first mapped to coin types, the wallets are looked up by these, and both are then
 * joined. Results are memoized on the response object, so it should stay the same object between
 * renders. Mapping throws while rendering if an option can't be read, so the response should have
 * gone through `excludeUnsupportedPaymentOptions`.
 */
import { useMemo } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { CoinUtils } from '@/services/coins/coinUtils';
import type { PaymentOptionsResponse } from '@/services/walletConnect/walletConnectPayClient';
import { canHold } from '@/services/wallets/canHold';
import { useCheckHasAddress, useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { useQDFlowType } from '@/state/currentCard';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { foreignText } from '@/utils/foreignText';
import { getAccountInfoMap } from './accounts';
import { PaymentOptionError, PaymentOptionsMapper, type UiPaymentOption } from './paymentOptions';

/** The merchant's name, icon and price. */
export const useMerchantInfoMemo = (response?: PaymentOptionsResponse) =>
  useMemo(() => {
    // Until there is a response, this gives empty texts and a price of zero. A value of 1250 with
    // 2 decimals is moved two places, to 12.5.
    const { merchant, amount } = response?.info ?? {};
    return {
      name: foreignText(merchant?.name ?? ''),
      iconUri: merchant?.iconUrl ?? '',
      paymentAmount: moveDecimal(amount?.value ?? '0', -(amount?.display.decimals ?? 0)),
      /** Always show cents for currencies. */
      paymentDecimals: amount?.display.decimals === 2 ? 2 : undefined,
      paymentSymbol: foreignText(amount?.display.assetSymbol ?? '', 12),
      hasPaymentOptions: !!response,
    };
  }, [response]);
export type MerchantInfo = ReturnType<typeof useMerchantInfoMemo>;

/** A hint for users without SOL that they could pay with it. */
const toSolanaGuidance = (): UiPaymentOption => ({
  id: 'local-solana-guidance',
  coinType: CoinType.SOL,
  tokenInfo: {
    tokenName: CoinUtils.getCoinNameByCoinType(CoinType.SOL),
    symbol: CoinUtils.getSymbolByCoinType(CoinType.SOL),
    decimals: String(CoinUtils.getDecimalsByCoinType(CoinType.SOL)),
    network: CoinType.SOL,
  },
  address: '',
  addressLabel: '',
  addressBalance: '0',
  error: PaymentOptionError.CoinNotActivated,
});

export function usePaymentOptionsMemo(response?: PaymentOptionsResponse): UiPaymentOption[] {
  const coinTypes = useMemo(() => {
    const mapped = (response?.options ?? []).map(PaymentOptionsMapper.mapCoinTypeFromPaymentOption);
    // An empty filter would match all wallets.
    return mapped.length ? mapped : [''];
  }, [response]);
  const wallets = useCurrentWalletsByFilter({ coinTypes });
  useShownCoins(...wallets.map(({ coinType }) => coinType));
  // The service only hears of visible addresses.
  const hasSolana = useCheckHasAddress()(CoinType.SOL);
  const flow = useQDFlowType();
  return useMemo(() => {
    if (!response) return [];
    // Coins without a matching wallet address are reduced to one row each, and those that this
    // wallet can't hold are dropped. Rows of known addresses pass both steps unchanged.
    const rows = PaymentOptionsMapper.mergeUnaddedPaymentOptions(
      PaymentOptionsMapper.mapPaymentOptions(getAccountInfoMap(wallets), response),
    ).filter(
      ({ coinType, error }) => error !== PaymentOptionError.CoinNotActivated || canHold(coinType, flow),
    );
    // An unknown flow gives no hint, because it isn't clear yet whether the wallet can hold SOL.
    const isOffered = !!flow && !hasSolana && canHold(CoinType.SOL, flow);
    return isOffered ? [...rows, toSolanaGuidance()] : rows;
  }, [response, wallets, hasSolana, flow]);
}

export interface SelectedPayment {
  coinType: CoinType;
  cryptoAmount: string;
  cryptoSymbol: string;
}

export const useSelectedPaymentMemo = (
  response: PaymentOptionsResponse | undefined,
  selectedId: string | undefined,
): SelectedPayment | undefined =>
  useMemo(() => {
    // The id of the local SOL hint isn't among the service's options, so selecting that row gives
    // undefined, like selecting nothing.
    const option = response?.options.find(({ id }) => id === selectedId);
    return (
      option && {
        coinType: PaymentOptionsMapper.mapCoinTypeFromPaymentOption(option),
        cryptoAmount: PaymentOptionsMapper.mapCryptoAmountFromPaymentOption(option),
        cryptoSymbol: PaymentOptionsMapper.mapSymbolFromPaymentOption(option),
      }
    );
  }, [response, selectedId]);
