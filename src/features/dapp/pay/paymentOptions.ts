/** Converts the service's payment options to rows. */
import { findCoinFacts, nameToken } from '@/chains/wallet/coinFacts';
import { getMainCoin, getTokenType, isEvm, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { networkNow } from '@/services/backend/networkTime';
import { mapCoinTypeFromCaipChainId, parseCaipAccount } from '@/services/walletConnect/caip';
import type { PaymentOption, PaymentOptionsResponse } from '@/services/walletConnect/walletConnectPayClient';
import { selectCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { foreignText } from '@/utils/foreignText';
import { SECOND } from '@/utils/time';
import { type AccountInfoMap, getAccountKey } from './accounts';
import { WC_PAY_SUPPORTED_EVM_COINS, WC_PAY_SUPPORTED_SOLANA_COINS } from './constants';
import { InvalidPaymentOptionError } from './payErrors';

export enum PaymentOptionError {
  /** The coin must be added to the wallet first. */
  CoinNotActivated = 'coin_not_activated',
  /** The service asks for personal data. */
  InfoRequired = 'info_required',
}

export interface UiPaymentOption {
  id: string;
  coinType: CoinType;
  tokenInfo: { tokenName: string; symbol: string; decimals: string; network: CoinType; iconUrl?: string };
  address: string;
  addressLabel: string;
  /** In coin units. Empty for an address of another wallet. */
  addressBalance: string;
  error?: PaymentOptionError;
}

/** CAIP-19: the chain, followed by its native coin or a token. */
const ASSET = /^caip19\/(.+)\/(slip44|erc20|token):([-.%\w]+)$/;

const UNITS = /^\d{1,78}$/;

/** Throws if the option can't be read, so that nobody pays with it. */
function requireMappableOption({ account, amount }: PaymentOption): CoinType {
  const { namespace, reference } = parseCaipAccount(account);
  const chainId = `${namespace}:${reference}`;
  const mainCoin = mapCoinTypeFromCaipChainId(chainId);
  const [, chain, kind, id = ''] = ASSET.exec(amount.unit) ?? [];
  if (chain !== chainId)
    throw new InvalidPaymentOptionError(`An asset of ${chain} for an account of ${chainId}`);
  if (!UNITS.test(amount.value)) throw new InvalidPaymentOptionError(`No amount: ${amount.value}`);
  if (kind === 'slip44') return mainCoin;
  return getTokenType(mainCoin, isEvm(mainCoin) ? id.toLowerCase() : id);
}

/** What the wallet knows itself goes first, because the service could send a wrong symbol or wrong decimals. */
const findFacts = (coinType: CoinType) => findCoinFacts(coinType, selectCurrentCardId(getStore().getState()));

const findDecimals = (option: PaymentOption): number =>
  findFacts(requireMappableOption(option))?.decimals ?? option.amount.display.decimals;

function assertKnownDecimals(coinType: CoinType, option: PaymentOption): void {
  const { decimals } = option.amount.display;
  if (!Number.isInteger(decimals) || decimals !== findDecimals(option))
    throw new InvalidPaymentOptionError(`${decimals} decimals for ${coinType}`);
}

export const PaymentOptionsMapper = {
  requireMappableOption,

  mapCoinTypeFromPaymentOption: requireMappableOption,

  mapPaymentOptions: (accounts: AccountInfoMap, { options }: PaymentOptionsResponse): UiPaymentOption[] =>
    options.map(option => {
      const { id, amount, collectData } = option;
      const { assetName, decimals, iconUrl } = amount.display;
      const coinType = requireMappableOption(option);
      const { address } = parseCaipAccount(option.account);
      const known = accounts.get(getAccountKey(coinType, address));
      return {
        id,
        coinType,
        tokenInfo: {
          tokenName: foreignText(assetName),
          symbol: PaymentOptionsMapper.mapSymbolFromPaymentOption(option),
          decimals: String(decimals),
          network: getMainCoin(coinType),
          iconUrl,
        },
        address,
        addressLabel: known?.addressLabel ?? '',
        addressBalance: known?.addressBalance ?? '',
        error: known ? collectData && PaymentOptionError.InfoRequired : PaymentOptionError.CoinNotActivated,
      };
    }),

  /** A coin that must be added first is only listed once, not for every address. */
  mergeUnaddedPaymentOptions(rows: readonly UiPaymentOption[]): UiPaymentOption[] {
    const isUnadded = ({ error }: UiPaymentOption) => error === PaymentOptionError.CoinNotActivated;
    const seen = new Set<CoinType>();
    return rows.filter(row => {
      if (!isUnadded(row)) return true;
      const isFirst = !seen.has(row.coinType);
      seen.add(row.coinType);
      return isFirst;
    });
  },

  mapSymbolFromPaymentOption(option: PaymentOption): string {
    const coinType = requireMappableOption(option);
    const told = foreignText(option.amount.display.assetSymbol, 12);
    return nameToken(coinType, findFacts(coinType)?.symbol ?? told);
  },

  /** In coin units: the option's amount, or another one of its asset. */
  mapCryptoAmountFromPaymentOption: (option: PaymentOption, units = option.amount.value): string =>
    moveDecimal(units, -findDecimals(option)),
};

const SUPPORTED = [...WC_PAY_SUPPORTED_EVM_COINS, ...WC_PAY_SUPPORTED_SOLANA_COINS];

/** Removes options that this application doesn't support. Tokens are checked by their chain. */
export function excludeUnsupportedPaymentOptions(response: PaymentOptionsResponse): PaymentOptionsResponse {
  const unsupportedCoinTypes = new Set<CoinType>();
  const unrecognizedOptions = new Set<string>();
  const options = response.options.filter(option => {
    try {
      const coinType = PaymentOptionsMapper.requireMappableOption(option);
      if (SUPPORTED.includes(getMainCoin(coinType))) {
        assertKnownDecimals(coinType, option);
        return true;
      }
      unsupportedCoinTypes.add(coinType);
    } catch {
      unrecognizedOptions.add(option.id);
    }
    return false;
  });
  if (unsupportedCoinTypes.size || unrecognizedOptions.size)
    SentryWrapper.reportMessage('excludeUnsupportedPaymentOptions: Excluded payment options', {
      domain: SentryDomain.WalletConnect,
      caller: 'reportExcludedOptions',
      name: 'wcPayExcludedOptions',
      extras: {
        unsupportedCoinTypes: [...unsupportedCoinTypes],
        unrecognizedOptions: [...unrecognizedOptions],
      },
    });
  return { ...response, options };
}

interface Quote {
  expiresAt?: number | null;
}

/** When the first of these quotes ends, if any does. All times are the network's, in milliseconds. */
export function findQuoteEnd(quotes: readonly Quote[], receivedAt: number): number | undefined {
  // If a quote had expired on arrival, the clocks differ: it is valid.
  const ends = quotes.map(({ expiresAt }) => (expiresAt ?? 0) * SECOND).filter(end => end > receivedAt);
  return ends.length ? Math.min(...ends) : undefined;
}

export const isPaymentQuoteExpired = (quote: Quote, receivedAt: number, at = networkNow()): boolean =>
  (findQuoteEnd([quote], receivedAt) ?? Number.POSITIVE_INFINITY) <= at;

/** The data of an option that is needed to check a Solana transaction. */
export function toSolanaOptionData(option: PaymentOption) {
  const coinType = requireMappableOption(option);
  return {
    isToken: isToken(coinType),
    decimals: option.amount.display.decimals,
    rawAmount: option.amount.value,
    mint: isToken(coinType) ? ASSET.exec(option.amount.unit)?.[3] : undefined,
  };
}
