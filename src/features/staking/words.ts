/** Tokens are lent, not staked. This replaces texts about staking that would be wrong for them. */
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { TextKey } from '@/ui/i18n/translations';

/**
 * Only texts that differ for lending need an entry. A staking key that is missing here is shown
 * unchanged for tokens too.
 */
const OF_LENDING: Partial<Record<TextKey, TextKey>> = {
  staking_title: 'lending_title',
  staking_total: 'lending_total',
  staking_positions: 'lending_positions',
  staking_btn_stake: 'lending_btn_lend',
  staking_btn_unstake: 'lending_btn_takeOut',
  staking_empty_title: 'lending_empty_title',
  staking_empty_des: 'lending_empty_des',
  staking_empty_desUnknown: 'lending_empty_desUnknown',
  staking_empty_btn: 'lending_lend',
  staking_add_title: 'lending_lend',
  staking_add_validator: 'lending_to',
  staking_validator_title: 'lending_to',
  staking_validator_none: 'lending_to_none',
  staking_error_staked: 'lending_error_lent',
  staking_help_title: 'lending_help_title',
  staking_select_unstake: 'lending_select_takeOut',
};

/**
 * For a token, `staking_title` becomes `lending_title`, while an unlisted key finds undefined and
 * falls back to itself. For other coins `isToken` is false, so the key is returned as it came.
 */
export const textFor = (coinType: CoinType, key: TextKey): TextKey =>
  (isToken(coinType) && OF_LENDING[key]) || key;
