/**
 * Whether the connected card has the wallet that this phone shows. Anybody near can read a card's ID and digest, and repeat
 * them, and whoever answers can tell keys of his own: only a key that the phone already has tells them apart.
 */
import { DeviceChangedError } from 'card/errors/cardErrors';
import { getCardServiceByCardId } from 'card/registry';
import { isSameExtendedKey } from '@/coins/extendedKey';
import type { WalletDTO } from '@/database/wallets/walletDTO';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { isSameText } from '@/utils/texts';
import { findChain } from './chains';
import { hasWallet, WalletFactory } from './walletFactory';

/** A single one may be odd: earlier releases wrote them in several ways. */
const MOST_ASKED = 2;

/** What a card can be asked for: the account's key, or the first address of chains that have none. */
const knownPart = ({ coinType, extendedKey, addresses }: WalletDTO): string | undefined =>
  extendedKey || (findChain(coinType)?.account ? undefined : addresses[0]?.address);

async function isTold(cardId: string, { coinType, extendedKey, addresses: [first] }: WalletDTO) {
  const wallet = WalletFactory.createWallet(coinType, cardId);
  if (extendedKey) return isSameExtendedKey(await wallet.getExtendedKey(), extendedKey);
  const { protocols, toUsualForm } = findChain(coinType) ?? {};
  const [index, address] = [first?.index ?? 0, first?.address ?? ''];
  const told = await wallet.getAddressBySeed(index, protocols?.[index]);
  return isSameText(told, toUsualForm?.(address) ?? address);
}

/** Asks the card for one of the keys again, and for a second one only if the first differs. */
export async function hasKnownKeys(cardId: string): Promise<boolean> {
  const flow = getQDFlowTypeByCardId(cardId);
  const wallets = getWalletRepository()
    .queryWalletsByFilter({ cardId })
    .filter(wallet => knownPart(wallet) && hasWallet(wallet.coinType, flow))
    .sort((one, other) => Number(!one.extendedKey) - Number(!other.extendedKey));
  const known = [...new Map(wallets.map(wallet => [knownPart(wallet), wallet])).values()];
  for (const wallet of known.slice(0, MOST_ASKED)) if (await isTold(cardId, wallet)) return true;
  return !known.length;
}

/** Throws if another wallet is on the card. */
export async function requireKnownKeys(cardId: string): Promise<void> {
  if (await hasKnownKeys(cardId)) return;
  throw new DeviceChangedError(await getCardServiceByCardId(cardId).getCardId(), true);
}
