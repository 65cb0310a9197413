/** What chains ask of amounts and balances: decimal texts in coin units. */

// Bitcoin's relay policy calls an output dust below 546 satoshi, 294 for P2WPKH and 330 for P2TR.
export const BTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00000546';
export const BTC_SEGWIT_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00000294';
export const BTC_TAPROOT_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00000330';
export const LTC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.0000546';
export const DOGE_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.01';
export const KAS_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.2';
export const ZEC_MINIMUM_REQUIRED_SENT_AMOUNT_OR_REMAINING_BALANCE = '0.00003';

// What must stay in an account.
export const XRP_MINIMUM_REMAINING_BALANCE = '1';
export const XLM_MINIMUM_REMAINING_BALANCE = '1';
export const KINESIS_MINIMUM_REMAINING_BALANCE = '0.02';
export const XTZ_MINIMUM_REMAINING_BALANCE = '0.1';
/** The rent that an account is exempt from. */
export const SOL_MINIMUM_REMAINING_BALANCE = '0.00089088';
export const DOT_MINIMUM_REMAINING_BALANCE = '0.01';
export const KSM_MINIMUM_REMAINING_BALANCE = '0.000003';

/** Ledgers after the current one in which an XRP Ledger transaction may still be taken up. */
export const XRP_LAST_LEDGER_SEQUENCE_OFFSET = 300;

/** How long a spent Cardano output counts as in flight. */
export const ADA_UTXO_INFLIGHT_COOLDOWN_MS = 45_000;

/** Bitcoin outputs that carry inscriptions aren't spent unless somebody says so. */
export const DEFAULT_EXCLUDE_INSCRIPTION = true;
