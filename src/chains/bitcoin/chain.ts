/** The Bitcoin family. What differs between its coins stands in utxoCoins.ts. */
import {
  BITCOIN,
  readCashAddress,
  ScriptType,
  toCashAddress,
  type UtxoChain,
} from 'coin-packages/bitcoin/chains';
import { CoinType } from '@/coins/coinType.table';
import type { Chain, Chains } from '../wallet/chain';
import { toKeyHashAddress, toNestedSegwitAddress, toSegwitAddress, toTaprootAddress } from './address';
import { BtcRawDataMapper } from './btcRawData';
import { toBitcoinCashAddress } from './cashAddress';
import {
  BitcoinAddressType,
  type BitcoinNetwork,
  normalizeBitcoinAddress,
  readBitcoinAddress,
} from './readAddress';
import { UTXO_COINS, type UtxoCoin } from './utxoCoins';

type ToAddress = (publicKey: Uint8Array, network: BitcoinNetwork) => string;

/** By the script type of a coin's own addresses. */
const ADDRESSES: Partial<Record<ScriptType, ToAddress>> = {
  [ScriptType.P2PKH]: toKeyHashAddress,
  [ScriptType.P2SH_P2WPKH]: toNestedSegwitAddress,
  [ScriptType.P2WPKH]: toSegwitAddress,
  [ScriptType.P2TR]: toTaprootAddress,
};

const { P2PKH, P2SH, P2WPKH } = BitcoinAddressType;
/**
 * The type admits undefined so that includes() accepts the result for an unreadable address.
 * Undefined isn't in the list, so such an address is refused.
 */
const M_CARD_TYPES: readonly (BitcoinAddressType | undefined)[] = [P2PKH, P2SH, P2WPKH];

/** Bitcoin Cash writes addresses in a form of its own. */
function formsOf({ chain, scriptType }: UtxoCoin) {
  const { network, addresses, hasForkId } = chain;
  if (hasForkId)
    return {
      isAddress: (address: string) => !!toCashAddress(address),
      // toCashAddress accepts more than readCashAddress can read. An address that only the former
      // takes might be meant for Bitcoin, so the caller gets a doubt instead of a refusal.
      findDoubt: async (_coinType: CoinType, address: string) =>
        readCashAddress(address) ? undefined : ('alsoBitcoin' as const),
      toUsualForm: toCashAddress,
      toAddress: toBitcoinCashAddress,
    };
  // A script type without an entry throws as soon as this module loads, because the chains are
  // built then.
  const toAddress = ADDRESSES[scriptType];
  if (!toAddress) throw new Error(`bitcoin >>> scriptType=${scriptType} has no addresses`);
  return {
    // Both checks have to pass: the pattern of this chain, and reading the address with the
    // prefixes of its network.
    isAddress: (address: string) =>
      addresses.test(normalizeBitcoinAddress(address)) && !!readBitcoinAddress(address, network),
    toAddress: (publicKey: Uint8Array) => toAddress(publicKey, network),
  };
}

const HARDENED = 0x80000000;
/**
 * The coin type is a hexadecimal string with the hardened bit set: '80000002' gives 2. The
 * apostrophe in the account path stands for that bit again.
 */
const indexOf = ({ coinType }: UtxoChain): number => Number.parseInt(coinType, 16) - HARDENED;

function toChain(coin: UtxoCoin): Chain {
  const { chain, purpose } = coin;
  // toAddress belongs to the account; the other forms go into the chain itself.
  const { toAddress, ...forms } = formsOf(coin);
  return {
    ...forms,
    ...(chain === BITCOIN && {
      // Only Bitcoin gets this method. For other coins, the condition is false and spreading it
      // adds nothing.
      isAddressForMCard: address => M_CARD_TYPES.includes(readBitcoinAddress(address, chain.network)),
    }),
    account: { path: `m/${purpose}'/${indexOf(chain)}'/0'`, toAddress },
    mapTransfer: BtcRawDataMapper.mapRawDataFromSendData,
  };
}

const HORIZEN: BitcoinNetwork = { pubKeyHash: 0x2089, scriptHash: 0x2096 };

/**
 * ZEN comes after the spread, so this entry would win over one of the same coin type.
 */
export const bitcoin: Chains = {
  ...Object.fromEntries(Object.entries(UTXO_COINS).map(([coinType, coin]) => [coinType, toChain(coin)])),
  // This network was shut down, so no new addresses are derived.
  [CoinType.ZEN]: { isAddress: address => !!readBitcoinAddress(address, HORIZEN) },
};
