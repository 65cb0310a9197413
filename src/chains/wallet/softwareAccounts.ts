/** The accounts of the software wallet: where each chain's keys lie below the seed, and what its addresses look like. */
import { HDKey } from '@scure/bip32';
import { mnemonicToSeed } from '@scure/bip39';
import { getMainCoin, isAddressSameAsEth } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { delay } from '@/utils/delay';
import { AddressDeriver } from './addressDeriver';

export interface SoftwareAccount {
  path: string;
  deriveAddress(extendedKey: string, index: number): string | Promise<string>;
}

const ACCOUNTS: Readonly<Record<CoinType, SoftwareAccount>> = {
  [CoinType.BTC49]: { path: "m/49'/0'/0'", deriveAddress: AddressDeriver.deriveBtcSegwitAddress },
  [CoinType.BTC86]: { path: "m/86'/0'/0'", deriveAddress: AddressDeriver.deriveBtcTaprootAddress },
  [CoinType.DOGE]: { path: "m/44'/3'/0'", deriveAddress: AddressDeriver.deriveDogeAddress },
  [CoinType.BCH]: { path: "m/44'/145'/0'", deriveAddress: AddressDeriver.deriveBchAddress },
  [CoinType.KAS]: { path: "m/44'/111111'/0'", deriveAddress: AddressDeriver.deriveKaspaAddress },
  [CoinType.ETH]: { path: "m/44'/60'/0'", deriveAddress: AddressDeriver.deriveEvmAddress },
  [CoinType.ETC]: { path: "m/44'/61'/0'", deriveAddress: AddressDeriver.deriveEvmAddress },
  // Cards keep one key for Flare and its canary network.
  [CoinType.FLR]: { path: "m/44'/554'/0'", deriveAddress: AddressDeriver.deriveEvmAddress },
  [CoinType.SGB]: { path: "m/44'/554'/0'", deriveAddress: AddressDeriver.deriveEvmAddress },
  [CoinType.TRX]: { path: "m/44'/195'/0'", deriveAddress: AddressDeriver.deriveTronAddress },
  [CoinType.XRP]: { path: "m/44'/144'/0'", deriveAddress: AddressDeriver.deriveRippleAddress },
};

/** Nothing for a chain whose addresses come from the phrase itself, and for one that only cards serve. */
export function findSoftwareAccount(coinType: CoinType): SoftwareAccount | undefined {
  return ACCOUNTS[isAddressSameAsEth(coinType) ? CoinType.ETH : getMainCoin(coinType)];
}

export function requireSoftwareAccount(coinType: CoinType): SoftwareAccount {
  const account = findSoftwareAccount(coinType);
  if (!account) throw new Error(`requireSoftwareAccount >>> no account key for coinType=${coinType}`);
  return account;
}

/** Takes a second on a phone, in slices: the screen stays alive. */
export async function openMasterKey(mnemonic: string): Promise<HDKey> {
  const seed = await mnemonicToSeed(mnemonic);
  await delay(0);
  return HDKey.fromMasterSeed(seed);
}

/**
 * The account keys of a phrase, by coin type. Coins without one are left out: their wallets keep an empty key.
 * Chains that share a key derive it once.
 */
export async function deriveExtendedKeyMapForSoftware(
  mnemonic: string,
  mainCoinTypes: readonly CoinType[],
): Promise<Record<CoinType, string>> {
  const master = await openMasterKey(mnemonic);
  const keyByPath = new Map<string, string>();
  const keyByCoinType: Record<CoinType, string> = {};
  for (const coinType of mainCoinTypes) {
    const path = findSoftwareAccount(coinType)?.path;
    if (!path) continue;
    let key = keyByPath.get(path);
    if (!key) {
      await delay(0);
      key = master.derive(path).publicExtendedKey;
      keyByPath.set(path, key);
    }
    keyByCoinType[coinType] = key;
  }
  return keyByCoinType;
}

/** The address with this index of the software wallet. */
export const getAddressByExtendedKey = async (
  coinType: CoinType,
  extendedKey: string,
  index: number,
): Promise<string> => requireSoftwareAccount(coinType).deriveAddress(extendedKey, index);
