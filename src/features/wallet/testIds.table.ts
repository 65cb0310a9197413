import { named } from '@/utils/names';

export const WalletTestIds = named([
  'wallet_button_manage',
  'wallet_send_btn',
  'wallet_period_hint_got_it_btn',
  'send_button_blockchain',
  'receive_button_blockchain',
]);

/** Followed by the coin's full name. */
export const WALLET_ROW_PREFIX = 'wallet_prefix';
