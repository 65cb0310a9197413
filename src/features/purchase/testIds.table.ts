import { named } from '@/utils/names';

/** Keys that end in "prefix" are followed by "_" and the provider. */
export const PurchaseTestIds = {
  ...named([
    'exchange_error_message',
    'exchange_select_coin_btn',
    'exchange_payout_amount_input_text',
    'exchange_receive_amount',
    'exchange_switchcoin_btn',
    'selected_address_balance',
    'selected_address_fiat_rate',
    'exchange_platform_error_message',
    'fiat_payment_page',
    'fiat_payment_pay_amount',
    'fiat_payment_get_amount',
    'fiat_payment_platform',
    'fiat_payment_checkout_btn',
    'fiat_payment_declaration',
    'exchange_order_next_btn',
    'exchange_payment_show_full_address',
    'exchange_payment_terms_and_conditions_btn',
    'exchange_payment_confirm_btn',
    'exchange_payment_cancel_btn',
  ]),
  exchange_trade_platform_text: 'trade_platform',
  exchange_picker_tab_prefix: 'exchange_picker_tab',
  exchange_coin_balance_prefix: 'exchange_coin_balance',
  exchange_select_coin_modal: 'select_coin_modal',
  exchange_select_coin_title: 'select_coin_title',
  exchange_select_coin_close: 'select_coin_close_btn',
  exchange_select_coin_search: 'select_coin_search_input_text',
  exchange_select_coin_item_prefix: 'select_coin_item',
  exchange_select_address_prefix: 'exchange_select_address',
  exchange_best_rate_prefix: 'best_rate',
  exchange_vendor_receive_amount_prefix: 'exchange_receive_amount',
  exchange_rate_prefix: 'exchange_rate',
  exchange_platform_prefix: 'exchange_platform_title',
  exchange_button_prefix: 'exchange_btn',
  fiat_payment_select_address_prefix: 'fiat_payment_select_address',
  exchange_order_select_from_address_prefix: 'exchange_order_select_from_address',
  exchange_order_select_to_address_prefix: 'exchange_order_select_to_address',
} as const;

/** For the sheets that select a currency or a coin. */
export const PICKER_TEST_IDS = {
  panel: PurchaseTestIds.exchange_select_coin_modal,
  title: PurchaseTestIds.exchange_select_coin_title,
  close: PurchaseTestIds.exchange_select_coin_close,
};
