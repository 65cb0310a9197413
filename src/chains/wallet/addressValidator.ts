/** Whether a text is an address, for every chain. */
import { getMainCoin, isBtcCoin, isEvm, isSuiCoinType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { CardTypeMapper } from '@/utils/cardId';
import { isAptosAddress } from '../aptos/address';
import { isBitcoinCashAddress } from '../bitcoin/cashAddress';
import {
  BitcoinAddressType,
  type BitcoinNetwork,
  NETWORKS,
  readBitcoinAddress,
} from '../bitcoin/readAddress';
import { isCardanoAddress } from '../cardano/address';
import { isCosmosAddress } from '../cosmos/address';
import { isEvmAddress } from '../ethereum/address';
import { isIconAddress } from '../icon/address';
import { isKaspaAddress } from '../kaspa/address';
import { isPolkadotAddress } from '../polkadot/address';
import { isRippleAddress } from '../ripple/address';
import { isSolanaAddress } from '../solana/address';
import { isStellarAddress } from '../stellar/address';
import { isSuiAddress } from '../sui/address';
import { isTezosAddress } from '../tezos/address';
import { isTonAddress } from '../ton/address';
import { isTronAddress } from '../tron/address';

/**
 * Separates "no rule for this chain" from "not an address", for which `validate` returns false.
 */
export class UnsupportedCoinTypeError extends Error {
  override readonly name = 'UnsupportedCoinTypeError';
}

type IsAddress = (address: string) => boolean;

/**
 * Accepts each address type that `readBitcoinAddress` recognizes on the network; an unreadable
 * text gives false.
 */
const onNetwork =
  (network: BitcoinNetwork): IsAddress =>
  address =>
    !!readBitcoinAddress(address, network);

/**
 * For chains that share one address format and differ in the prefix, as "cosmos" and "terra" do.
 */
const withPrefix =
  (prefix: string): IsAddress =>
  address =>
    isCosmosAddress(address, prefix);

/**
 * EVM chains have no entry, because `validate` answers for them before it looks here. Despite the
 * type, a lookup can therefore be undefined, and `validate` checks for it.
 */
const RULES: Readonly<Record<CoinType, IsAddress>> = {
  [CoinType.BTC]: onNetwork(NETWORKS.bitcoin),
  [CoinType.BTC49]: onNetwork(NETWORKS.bitcoin),
  [CoinType.BTC84]: onNetwork(NETWORKS.bitcoin),
  [CoinType.BTC86]: onNetwork(NETWORKS.bitcoin),
  [CoinType.LTC]: onNetwork(NETWORKS.litecoin),
  [CoinType.DOGE]: onNetwork(NETWORKS.dogecoin),
  [CoinType.ZEC]: onNetwork(NETWORKS.zcash),
  [CoinType.ZEN]: onNetwork(NETWORKS.horizen),
  // The old form looks like Bitcoin's.
  [CoinType.BCH]: address => isBitcoinCashAddress(address) || isBase58Bitcoin(address),
  [CoinType.KAS]: isKaspaAddress,
  [CoinType.ADA]: isCardanoAddress,
  [CoinType.SOL]: isSolanaAddress,
  [CoinType.TRX]: isTronAddress,
  [CoinType.XRP]: isRippleAddress,
  [CoinType.XLM]: isStellarAddress,
  [CoinType.KAU]: isStellarAddress,
  [CoinType.KAG]: isStellarAddress,
  // 42 is in this list and in the next, so an address with that number passes for both DOT and
  // KSM; 0 passes only here, and 2 only there.
  [CoinType.DOT]: address => isPolkadotAddress(address, [0, 42]),
  [CoinType.KSM]: address => isPolkadotAddress(address, [2, 42]),
  [CoinType.XTZ]: isTezosAddress,
  [CoinType.TON]: isTonAddress,
  [CoinType.SUI]: isSuiAddress,
  [CoinType.APTOS]: isAptosAddress,
  [CoinType.ATOM]: withPrefix('cosmos'),
  [CoinType.CROORG]: withPrefix('cro'),
  [CoinType.LUNA]: withPrefix('terra'),
  [CoinType.LUNC]: withPrefix('terra'),
  [CoinType.BNB]: withPrefix('bnb'),
  [CoinType.ICX]: isIconAddress,
};

/**
 * Only the two base58 types count. Bitcoin's segwit and taproot addresses are valid on that
 * network too, but are no old form of a Bitcoin Cash address, so they give false.
 */
function isBase58Bitcoin(address: string): boolean {
  const type = readBitcoinAddress(address, NETWORKS.bitcoin);
  return type === BitcoinAddressType.P2PKH || type === BitcoinAddressType.P2SH;
}

/** The M card is older than the other two kinds. */
const M_CARD_TYPES: readonly (BitcoinAddressType | undefined)[] = [
  BitcoinAddressType.P2PKH,
  BitcoinAddressType.P2SH,
  BitcoinAddressType.P2WPKH,
];

export const AddressValidator = {
  /** A token has its chain's addresses. The card counts where it can't pay every kind of address. */
  validate(coinType: CoinType, address: string, cardId?: string): boolean {
    // The rules are kept by chain, so a token is first traced to its main coin.
    const mainCoinType = getMainCoin(coinType);
    if (isEvm(mainCoinType)) return isEvmAddress(address);
    const isAddress = RULES[mainCoinType];
    if (!isAddress) throw new UnsupportedCoinTypeError(`AddressValidator.validate >>> coinType=${coinType}`);
    // Has to come before the general rule, which would also accept taproot. An unreadable address
    // gives a type that isn't in the list, so it is refused as well. Without a card ID, this step
    // is skipped.
    if (isBtcCoin(mainCoinType) && cardId && CardTypeMapper.isMCard(cardId))
      return M_CARD_TYPES.includes(readBitcoinAddress(address, NETWORKS.bitcoin));
    return isAddress(address);
  },
};

/**
 * Address, module and name, with all 64 digits of the address written out: the short form
 * "0x2::sui::SUI" doesn't match.
 */
const SUI_TOKEN = /^0x[0-9a-fA-F]{64}::[a-zA-Z_0-9]+::[a-zA-Z_0-9]+$/;
/** A policy ID (28 bytes), then the asset's name of up to 32. */
const ADA_TOKEN = /^[0-9a-fA-F]{56}([0-9a-fA-F]{2}){0,32}$/;

/** Whether a token may have this address on a chain. */
export function validTokenAddressFormat(coinType: CoinType, address: string): boolean {
  // Missing input is simply no valid address; it doesn't reach the error for unsupported coins.
  if (!coinType || !address) return false;
  // Sui and Cardano come first, because their tokens are named by identifiers that don't look like
  // account addresses.
  if (isSuiCoinType(coinType)) return SUI_TOKEN.test(address);
  // 56 hex digits alone pass, as do 56 followed by "4142"; an odd digit at the end fails, since
  // names consist of whole bytes.
  if (getMainCoin(coinType) === CoinType.ADA) return ADA_TOKEN.test(address);
  // Elsewhere a token's address has the form of an account's. No card ID is passed, so the card's
  // limits don't matter here, but a chain without a rule still throws.
  return AddressValidator.validate(coinType, address);
}
