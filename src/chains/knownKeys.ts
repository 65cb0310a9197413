/**
 * Whether the connected card has the wallet that this phone shows. Anybody near can read a card's ID and digest, and repeat
 * them, and whoever answers can tell keys of his own: only a key that the phone already has tells them apart.
 */
import { DeviceChangedError } from 'card/errors/cardErrors';
import { getCardService } from 'card/registry';
import { isSameExtendedKey } from '@/coins/extendedKey';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { hasWallet, WalletFactory } from './walletFactory';

/** A single one may be odd: earlier releases wrote them in several ways. */
const MOST_ASKED = 2;

/** Asks the card for one of its keys again, and for a second one only if the first differs. Throws if neither fits. */
export async function requireKnownKeys(cardId: string): Promise<void> {
  const flow = getQDFlowTypeByCardId(cardId);
  const wallets = getWalletRepository()
    .queryWalletsByFilter({ cardId })
    .filter(({ coinType, extendedKey }) => extendedKey && hasWallet(coinType, flow));
  const known = [...new Map(wallets.map(({ extendedKey, coinType }) => [extendedKey, coinType]))];
  for (const [extendedKey, coinType] of known.slice(0, MOST_ASKED)) {
    const told = await WalletFactory.createWallet(coinType, cardId).getExtendedKey();
    if (isSameExtendedKey(told, extendedKey)) return;
  }
  if (known.length) throw new DeviceChangedError(await getCardService().getCardId(), true);
}
