/** Which coins money of a bank can become, and the other way round. */
import { BigNumber } from '@/utils/decimal';
import { type Asset, findAsset, tokensOf } from '../coin/assets';
import { Refused } from './refusal';

interface Offer {
  /** As this service calls it, and as the simulated chains are called. */
  rail: string;
  chain?: string;
  symbol: string;
  contract?: string;
}

const ofToken = (rail: string, chain: string, symbol: string): Offer => ({
  rail,
  chain,
  symbol,
  contract: tokensOf(chain).find(token => token.symbol === symbol.toUpperCase())?.contractAddress,
});

const DOLLARS: readonly Offer[] = [
  ofToken('ethereum', 'ETH', 'usdc'),
  ofToken('ethereum', 'ETH', 'usdt'),
  ofToken('base', 'BASE', 'usdc'),
  ofToken('polygon', 'MATIC', 'usdc'),
  ofToken('tron', 'TRX', 'usdt'),
  // Added by the provider later: applications don't have to know it.
  {
    rail: 'stellar',
    symbol: 'usdc',
    contract: 'USDC-GA5ZSEJYB37JRC5AVCIA5MOP4RHTM335X2KGX3IHOJAPP5RE34K4KZVN',
  },
  { rail: 'celo', symbol: 'usdc', contract: '0xcebA9300f2b948710d2653dD7B07f33A8B32118C' },
];

const BITCOIN: Offer = { rail: 'bitcoin', chain: 'BTC', symbol: 'btc' };

/** In percent, by who holds the key of the address. */
export const FEES = { hot: 0.9, cold: 0.5 };
/** The issuer's fee for creating or redeeming USDT. */
const USDT_FEE = 0.1;

/** The amount of this coin after the fee. */
export const takeFee = (amount: string, symbol: string, type: keyof typeof FEES): BigNumber =>
  new BigNumber(100)
    .minus(FEES[type])
    .minus(symbol === 'usdt' ? USDT_FEE : 0)
    .div(100)
    .times(amount);

const LEAST_PAID_IN = '20';
export const LEAST_PAID_OUT = '1';

const describe = ({ symbol, contract }: Offer, least: string) => ({
  currency: symbol,
  contract_address: contract ?? null,
  minimum_transaction_amount: { value: least },
  fee_percent_by_address_type: FEES,
  developer_fee_percent: FEES.cold,
});

export function listOptions() {
  const chains = (offers: readonly Offer[]) =>
    Object.fromEntries(
      offers.map(({ rail }) => [
        rail,
        offers.filter(offer => offer.rail === rail).map(offer => describe(offer, LEAST_PAID_IN)),
      ]),
    );
  return {
    options: { payment_rail_currencies: { usd: chains([...DOLLARS, BITCOIN]), eur: chains(DOLLARS) } },
  };
}

export const listPayoutOptions = () => ({
  options: {
    usd: DOLLARS.map(offer => ({ ...describe(offer, LEAST_PAID_OUT), source_rail: offer.rail })),
  },
});

const ADDRESSES: Readonly<Record<string, RegExp>> = {
  bitcoin: /^(bc1[a-z0-9]{39,59}|[13][1-9A-HJ-NP-Za-km-z]{25,34})$/,
  tron: /^T[1-9A-HJ-NP-Za-km-z]{33}$/,
  stellar: /^G[A-Z2-7]{55}$/,
};
const EVM_ADDRESS = /^0x[\da-fA-F]{40}$/;

export const isAddressOn = (rail: string, address?: string): boolean =>
  (ADDRESSES[rail] ?? EVM_ADDRESS).test(address ?? '');

/** The asset on its simulated chain. */
export function requireAsset(rail: string, symbol: string): Asset {
  const offer = [...DOLLARS, BITCOIN].find(one => one.rail === rail && one.symbol === symbol);
  const asset = offer?.chain ? findAsset(offer.chain, offer.contract) : undefined;
  if (!asset) throw new Refused(400, 'VALIDATION_ERROR', `${symbol} on ${rail} is not supported.`);
  return asset;
}
