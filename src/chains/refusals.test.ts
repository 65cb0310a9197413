/** What nodes say when they reject a payment, in their own words. */
import { expect, test } from 'vitest';
import { REFUSALS as APTOS } from './aptos/aptosApiAdapter';
import { REFUSALS as BITCOIN } from './bitcoin/bitcoinApiAdapter';
import { REFUSALS as CARDANO } from './cardano/cardanoApiAdapter';
import { REFUSALS as COSMOS } from './cosmos/cosmosApiAdapter';
import { REFUSALS as ETHEREUM } from './ethereum/ethereumApiAdapter';
import { REFUSALS as ICON } from './icon/icxAdapters';
import { REFUSALS as POLKADOT } from './polkadot/polkadotApiAdapter';
import { REFUSALS as RIPPLE } from './ripple/rippleApiAdapter';
import { REFUSALS as SOLANA } from './solana/solanaApiAdapter';
import { REFUSALS as STELLAR } from './stellar/horizon';
import { REFUSALS as SUI } from './sui/suiApiAdapter';
import { REFUSALS as TEZOS } from './tezos/tezosApiAdapter';
import { REFUSALS as TON } from './ton/tonApiAdapter';
import { REFUSALS as TRON } from './tron/tronApiAdapter';
import { type Refusals, toRefusal } from './wallet/broadcast';
import type { RefusalReason } from './wallet/errors';
import { REFUSALS as ZCASH } from './zcash/zcashApiAdapter';

/**
 * A row holds a chain, its table of refusals, and wordings with the reason expected for each.
 * `undefined` is not the same as `other`: `other` is still a refusal, while `undefined` means the
 * table must not claim the error, as with Ethereum's `nonce too high`. Some wordings are close
 * neighbours on purpose of the check: `replacement transaction underpriced` must give
 * `placeWaiting`, although it contains the words that open `transaction underpriced: tip needed
 * 1`, which must give `fee`. Tron's `Contract validate error` gives `funds` when it speaks of the
 * balance and `other` when it speaks of a withdrawal.
 */
const TOLD: readonly (readonly [
  chain: string,
  refusals: Refusals,
  told: readonly (readonly [words: string, reason: RefusalReason | undefined])[],
])[] = [
  [
    'Aptos',
    APTOS,
    [
      ['Invalid transaction: Type: Validation Code: SEQUENCE_NUMBER_TOO_OLD', 'placeTaken'],
      ['Invalid transaction: Type: Validation Code: MAX_GAS_UNITS_BELOW_MIN_TRANSACTION_GAS_UNITS', 'other'],
      ['Transaction already in mempool with a different payload', 'placeWaiting'],
    ],
  ],
  [
    'Bitcoin',
    BITCOIN,
    [
      ['bad-txns-inputs-missingorspent', 'placeTaken'],
      ['Missing inputs', 'placeTaken'],
      ['Transaction outputs already in utxo set', 'known'],
      ['too-long-mempool-chain, too many unconfirmed ancestors [limit: 25]', 'chainWaiting'],
      ['min relay fee not met, 100 < 141', 'fee'],
      ['replacement-failed, insufficient feerate: does not improve feerate diagram', 'placeWaiting'],
    ],
  ],
  [
    'Cardano',
    CARDANO,
    [
      ['ApplyTxError (ConwayUtxowFailure (UtxoFailure (ValueNotConservedUTxO', 'funds'],
      [
        'ApplyTxError (ConwayMempoolFailure "All inputs are spent. Transaction has probably already been included"',
        'placeTaken',
      ],
      ['ApplyTxError (ConwayCertsFailure (CertFailure (DelegFailure (StakeKeyRegisteredDELEG', 'registered'],
      ['ApplyTxError (ConwayWdrlNotDelegatedToDRep', 'other'],
      ['ApplyTxError (FeeTooSmallUTxO (121487 < 173553) :| []', 'fee'],
    ],
  ],
  [
    'Cosmos',
    COSMOS,
    [
      ['account sequence mismatch, expected 8, got 7: incorrect account sequence', 'placeTaken'],
      ['tx already exists in cache', 'known'],
      ['tx already in mempool', 'known'],
    ],
  ],
  [
    'Ethereum',
    ETHEREUM,
    [
      ['insufficient funds for gas * price + value: balance 1, tx cost 2, overshot 1', 'funds'],
      ['nonce too low: next nonce 8, tx nonce 7', 'placeTaken'],
      ['nonce too high', undefined],
      ['replacement transaction underpriced', 'placeWaiting'],
      ['in-flight transaction limit reached for delegated accounts', 'placeWaiting'],
      ['gapped-nonce tx from delegated accounts', 'placeWaiting'],
      ['transaction underpriced: tip needed 1, tip permitted 0', 'fee'],
      ['already known', 'known'],
      ['Upfront cost exceeds account balance', 'funds'],
    ],
  ],
  [
    'ICON',
    ICON,
    [
      ['DuplicateTransaction', 'known'],
      ['OutOfBalance', 'funds'],
      ['Expired', 'expired'],
    ],
  ],
  [
    'Polkadot',
    POLKADOT,
    [
      ['Transaction is outdated', 'placeTaken'],
      ['Staking: InsufficientBond', 'tooSmall'],
      ['Token: FundsUnavailable', 'funds'],
    ],
  ],
  ['XRP Ledger', RIPPLE, [['tefPAST_SEQ', 'placeTaken']]],
  ['Solana', SOLANA, [['This transaction has already been processed', 'known']]],
  [
    'Stellar',
    STELLAR,
    [
      ['{"transaction":"tx_bad_seq"}', 'placeTaken'],
      ['{"transaction":"tx_bad_auth"}', 'other'],
      ['{"transaction":"tx_insufficient_fee"}', 'fee'],
    ],
  ],
  [
    'Tezos',
    TEZOS,
    [['Operation op1 cannot be added: the mempool already contains a conflicting operation', 'placeWaiting']],
  ],
  ['TON', TON, [['External message was not accepted: exitcode=33', 'placeTaken']]],
  [
    'Sui',
    SUI,
    [
      ['InsufficientCoinBalance', 'funds'],
      ['Unable to perform gas selection due to insufficient SUI balance', 'funds'],
      ['InsufficientGas', 'other'],
      ['Gas price 750 under reference gas price (RGP) 1000', 'fee'],
    ],
  ],
  [
    'Tron',
    TRON,
    [
      ['Contract validate error : Validate TransferContract error, balance is not sufficient.', 'funds'],
      ['Account resource insufficient error.', 'funds'],
      ['Dup transaction.', 'known'],
      ['Transaction already exists.', 'known'],
      ['Transaction expired', 'expired'],
      ['Tapos check error.', 'expired'],
      ['TAPOS_ERROR', 'expired'],
      ['Validate signature error: miss sig or contract', 'other'],
      ['SIGERROR', 'other'],
      ['Contract validate error : The last withdraw time is 1798146527466, less than 24 hours', 'other'],
      ['CONTRACT_VALIDATE_ERROR', 'other'],
      ['Server busy.', undefined],
    ],
  ],
  [
    'Zcash',
    ZCASH,
    [
      ['transaction already exists in mempool', 'known'],
      ['transaction is already in state', 'known'],
      ['transaction dropped because it is already queued for download', 'known'],
      ['could not find transparent input UTXO in the best chain or mempool', 'placeTaken'],
      ['transaction inputs were spent, or nullifiers were revealed, in the best chain', 'placeTaken'],
      ['transaction verification cancelled', undefined],
      ['timeout waiting for verification result', undefined],
    ],
  ],
];

/** Nodes of some chains give all of these the same code. */
const CODE = -25;

// The nested table is flattened so that each wording runs as a test of its own and a failure names
// the chain and the words. Bitcoin's one row, for example, becomes six tests. The title's three
// `%s` take the first three values of the tuple in order, which is why `refusals` comes last:
// moved forward, it would be printed in place of the words or the reason. `_chain` serves the
// title alone.
test.each(
  TOLD.flatMap(([chain, refusals, told]) =>
    told.map(([words, reason]) => [chain, words, reason, refusals] as const),
  ),
)('%s: "%s" means %s', (_chain, words, reason, refusals) => {
  // All wordings travel with the same code, so a chain whose table told refusals apart by the code
  // alone would fail here: the words have to decide. `Object.assign` adds the code to the `Error`
  // itself and returns that same object, which the identity check at the end relies on.
  const error = Object.assign(new Error(words), { code: CODE });
  // Only Zcash hands over the code as a third argument; the other chains pass `undefined` and are
  // judged by their words. The Zcash rows with `undefined` as their reason show that a matching
  // code is not enough: `transaction verification cancelled` carries the code too, and still has
  // to come back unclaimed.
  const told = toRefusal(error, refusals, refusals === ZCASH ? CODE : undefined);
  // A recognised refusal must keep the node's own words as its message besides gaining the reason.
  // Otherwise `toBe` demands the very same object, not a copy or a wrapper, so an error that is no
  // refusal reaches the caller with its code and stack untouched.
  if (reason) expect(told).toMatchObject({ message: words, reason });
  else expect(told).toBe(error);
});
