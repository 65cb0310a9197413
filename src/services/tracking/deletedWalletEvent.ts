import { getCardRepository } from '@/database/cards/cardRepository';
import { RouteName } from '@/utils/routeName.table';
import { ActionEventName } from './eventNames.table';
import { pageOf } from './pages';
import { getEventTracker } from './trackers';

interface DeletedAccount {
  deletedCardId: string;
  /** Counted while the deleted one was among them. */
  coldwalletInUsed: number;
  /** Another card holds the same seed. */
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

/** To be asked while the wallet is still there. */
export function describeDeletedAccount(deletedCardId: string): DeletedAccount {
  const cards = getCardRepository();
  return {
    deletedCardId,
    coldwalletInUsed: cards.findOnboardedHardwareCards().length,
    isSeedUsed: cards.findCardsLengthWithSameAccountDigest(deletedCardId) > 0,
  };
}
