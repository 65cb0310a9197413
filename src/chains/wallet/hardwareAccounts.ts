/** The accounts of cards: which of its public keys a card is asked for. */
import { requireAppIdAndPrivateKey } from 'card/keys/appKeyManager';
import { getCurrentTransport } from 'card/registry';
import { ECDSACoin } from 'card-sdk/coin/ecdsaCoin';
import { hardenPath } from 'card-sdk/utils/path';
import ETH from 'coin-packages/ethereum/eth';
import { getMainCoin, isAddressSameAsEth } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { AddressDeriver } from './addressDeriver';

interface CardAccount {
  coin: ECDSACoin;
  /** 44 when absent. */
  purpose?: number;
}

const ACCOUNTS: Readonly<Record<CoinType, CardAccount>> = {
  [CoinType.BTC86]: { coin: new ECDSACoin(hardenPath(0)), purpose: 86 },
  [CoinType.ETH]: { coin: new ETH() },
};

/**
 * Coins whose addresses equal Ethereum's share the one ETH entry; others use their main coin's.
 * Undefined if the table has none.
 */
const findCardAccount = (coinType: CoinType): CardAccount | undefined =>
  ACCOUNTS[isAddressSameAsEth(coinType) ? CoinType.ETH : getMainCoin(coinType)];

export const hasCardAccount = (coinType: CoinType): boolean => !!findCardAccount(coinType);

function requireCardAccount(coinType: CoinType): CardAccount {
  const account = findCardAccount(coinType);
  if (!account) throw new Error(`requireCardAccount >>> no account key for coinType=${coinType}`);
  return account;
}

/** The account keys of the connected card, by coin. Chains that share a key ask for it once. */
export async function deriveExtendedKeyMapForHardware(
  coinTypes: readonly CoinType[],
): Promise<Record<CoinType, string>> {
  const { appPrivKey, appId } = await requireAppIdAndPrivateKey();
  const transport = getCurrentTransport();
  // Compares entries by identity, which works because findCardAccount returns the table's own
  // objects. An entry built anew for each call would never be found again. With ETH and a coin of
  // the same address, the card is read once and the result has two entries with the same key.
  const keyByAccount = new Map<CardAccount, string>();
  const keyByCoinType: Record<CoinType, string> = {};
  for (const coinType of coinTypes) {
    // One coin without an entry rejects the whole call, and keys that were already read are lost
    // with it.
    const account = requireCardAccount(coinType);
    let key = keyByAccount.get(account);
    if (!key) {
      const { coin, purpose } = account;
      // Awaited inside the loop, so the card gets one request at a time.
      const read = await coin.getAccountPubKeyAndChainCode(transport, appPrivKey, appId, purpose);
      key = AddressDeriver.getExtendedKey(read.accountPublicKey, read.accountChainCode);
      keyByAccount.set(account, key);
    }
    keyByCoinType[coinType] = key;
  }
  return keyByCoinType;
}

/** The same for a connected card that need not be the current one. */
export async function deriveKeysForHardware(
  walletMode: WalletMode,
  coinTypes: readonly CoinType[],
  cardId: string,
): Promise<{ extendedKeyMapByCoinType: Record<CoinType, string> }> {
  if (walletMode !== WalletMode.Hardware)
    throw new Error('deriveKeysForHardware >>> this wallet has no card');
  const { dispatch } = getStore();
  dispatch(currentCardActions.connectingCardChanged(cardId));
  try {
    // The await matters: if the bare promise were returned, the finally block would clear the
    // connecting card while its keys are still being read.
    return { extendedKeyMapByCoinType: await deriveExtendedKeyMapForHardware(coinTypes) };
  } finally {
    // Also runs when reading fails, so that the store doesn't go on naming this card. It sets
    // undefined, not the value from before the call.
    dispatch(currentCardActions.connectingCardChanged(undefined));
  }
}
