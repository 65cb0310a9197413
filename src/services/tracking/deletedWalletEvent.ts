import { getCardRepository } from '@/database/cards/cardRepository';
import { RouteName } from '@/utils/routeName.table';
import { ActionEventName } from './eventNames.table';
import { pageOf } from './pages';
import { getEventTracker } from './trackers';

interface DeletedAccount {
  deletedCardId: string;
  /** Counted before the deletion. */
  coldwalletInUsed: number;
  /** Another card has the same seed. */
  isSeedUsed: boolean;
}

export function trackWalletMultiWalletDeleteEvent(account: DeletedAccount): void {
  getEventTracker().track({
    name: ActionEventName.WALLET_MULTI_WALLET_DELETE_WALLET,
    properties: {
      current_page: pageOf(RouteName.WALLET),
      to_page: pageOf(RouteName.WALLET),
      card_id_deleted: account.deletedCardId,
      coldwallet_in_used: account.coldwalletInUsed,
      is_seed_used: account.isSeedUsed,
    },
  });
}

/** Must be called before the wallet is deleted. */
export function describeDeletedAccount(deletedCardId: string): DeletedAccount {
  const cards = getCardRepository();
  return {
    deletedCardId,
    coldwalletInUsed: cards.findOnboardedHardwareCards().length,
    isSeedUsed: cards.findCardsLengthWithSameAccountDigest(deletedCardId) > 0,
  };
}
