import type { CoinType } from '@/coins/coinType.table';
import { AddressSearches } from '@/database/wallets/addressSearches';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { getQDFlowTypeByCardId, QDFlowType, WalletMode, WalletModeMapper } from '@/utils/cardId';
import type { HDKey } from '@/utils/curves/hdKey';
import { delay } from '@/utils/delay';
import { ASIDE_MS, readAhead } from './cardAddresses';
import { findChain } from './chains';
import { requireKnownKeys } from './knownKeys';
import { readCardAccount } from './wallet/cardAccountSdkAdapter';
import { openMasterKey } from './wallet/softwareSdkAdapter';
import { WalletFactory } from './walletFactory';

export type ExtendedKeyMap = Readonly<Record<CoinType, string>>;

export interface Accounts {
  extendedKeyMap: ExtendedKeyMap;
  /** For chains without an account key: the first addresses of a new wallet. */
  addressMap: Readonly<Record<CoinType, readonly string[]>>;
}

/** Coins without an account key are left out. Chains with the same path share one request. */
async function mapAccountKeys(
  coinTypes: readonly CoinType[],
  readKey: (path: string) => Promise<string>,
): Promise<Record<CoinType, string>> {
  const keyByPath = new Map<string, string>();
  const keyByCoinType: Record<CoinType, string> = {};
  for (const coinType of coinTypes) {
    const path = findChain(coinType)?.account?.path;
    if (!path) continue;
    const key = keyByPath.get(path) ?? (await readKey(path));
    keyByPath.set(path, key);
    keyByCoinType[coinType] = key;
  }
  return keyByCoinType;
}

export const deriveExtendedKeyMapForSoftware = async (
  mnemonic: string,
  coinTypes: readonly CoinType[],
): Promise<Record<CoinType, string>> => deriveExtendedKeyMap(await openMasterKey(mnemonic), coinTypes);

export const deriveExtendedKeyMap = (
  master: HDKey,
  coinTypes: readonly CoinType[],
): Promise<Record<CoinType, string>> =>
  mapAccountKeys(coinTypes, async path => {
    await delay(0);
    return master.derive(path).publicExtendedKey;
  });

/** From the connected card. */
export const deriveExtendedKeyMapForHardware = (
  coinTypes: readonly CoinType[],
  cardId: string,
): Promise<Record<CoinType, string>> => mapAccountKeys(coinTypes, path => readCardAccount(path, cardId));

/**
 * The same for a card that is connected, but isn't the selected one. It may have another wallet than the one that this phone
 * shows: callers compare the keys.
 */
export async function deriveKeysForHardware(
  walletMode: WalletMode,
  coinTypes: readonly CoinType[],
  cardId: string,
): Promise<{ extendedKeyMapByCoinType: ExtendedKeyMap }> {
  if (walletMode !== WalletMode.Hardware)
    throw new Error('deriveKeysForHardware >>> this wallet has no card');
  const { dispatch } = getStore();
  dispatch(currentCardActions.connectingCardChanged(cardId));
  try {
    const { extendedKeyMap } = await readAllAccounts(cardId, coinTypes);
    return { extendedKeyMapByCoinType: extendedKeyMap };
  } finally {
    dispatch(currentCardActions.connectingCardChanged(undefined));
  }
}

/** For coins that are added to a wallet. Needs its recovery phrase, or its connected card: another one is refused. */
export async function readAccounts(cardId: string, mainCoinTypes: readonly CoinType[]): Promise<Accounts> {
  if (WalletModeMapper.mapFromCardId(cardId) === WalletMode.Hardware) await requireKnownKeys(cardId);
  return readAllAccounts(cardId, mainCoinTypes);
}

async function readAllAccounts(cardId: string, mainCoinTypes: readonly CoinType[]): Promise<Accounts> {
  const extendedKeyMap =
    WalletModeMapper.mapFromCardId(cardId) === WalletMode.Software
      ? await deriveExtendedKeyMapForSoftware(await SecureKeychainManager.requireMnemonic(), mainCoinTypes)
      : await deriveExtendedKeyMapForHardware(mainCoinTypes, cardId);
  const addressMap: Record<CoinType, string[]> = {};
  const derivedByCard: CoinType[] = [];
  for (const coinType of mainCoinTypes) {
    const { account, protocols = [undefined] } = findChain(coinType) ?? {};
    if (account) continue;
    const wallet = WalletFactory.createWallet(coinType, cardId);
    extendedKeyMap[coinType] = await wallet.getExtendedKey();
    const addresses: string[] = [];
    for (const protocol of protocols)
      addresses.push(await wallet.getAddressBySeed(addresses.length, protocol));
    addressMap[coinType] = addresses;
    const needsCard = !extendedKeyMap[coinType] && getQDFlowTypeByCardId(cardId) !== QDFlowType.SWFlow;
    if (needsCard && protocols.length === 1) derivedByCard.push(coinType);
  }
  for (const coinType of derivedByCard) AddressSearches.addReadAddress(cardId, coinType);
  // The search can ask for the card again.
  await readAhead(cardId, derivedByCard, ASIDE_MS).catch(error => console.warn('readAhead >>>', error));
  return { extendedKeyMap, addressMap };
}
