/** Minimum amounts and balances of the chains, as decimal texts in coin units. */

// Bitcoin nodes treat outputs below 546 satoshi as dust; for P2WPKH the limit is 294, for P2TR 330.
export const BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00000546';
export const BTC_SEGWIT_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00000294';
export const BTC_TAPROOT_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00000330';
export const LTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.0000546';
export const DOGE_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.01';
export const KAS_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.2';
export const ZEC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00003';

// The minimum balance of an account.
export const XRP_MINIMUM_REMAINING_BALANCE = '1';
export const XLM_MINIMUM_REMAINING_BALANCE = '1';
export const KINESIS_MINIMUM_REMAINING_BALANCE = '0.02';
export const XTZ_MINIMUM_REMAINING_BALANCE = '0.1';
/** The minimum balance that exempts an account from rent. */
export const SOL_MINIMUM_REMAINING_BALANCE = '0.00089088';
export const DOT_MINIMUM_REMAINING_BALANCE = '0.01';
export const KSM_MINIMUM_REMAINING_BALANCE = '0.000003333333';

/** An XRP Ledger transaction expires after this many further ledgers. */
export const XRP_LAST_LEDGER_SEQUENCE_OFFSET = 300;

/** How long a spent Cardano output is treated as in flight. */
export const ADA_UTXO_INFLIGHT_COOLDOWN_MS = 45_000;

/** By default, Bitcoin outputs with inscriptions aren't spent. */
export const DEFAULT_EXCLUDE_INSCRIPTION = true;
