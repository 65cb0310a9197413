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
import { REFUSALS as TON } from './ton/tonApiAdapter';
import { REFUSALS as TRON } from './tron/tronApiAdapter';
import { type Refusals, toRefusal } from './wallet/broadcast';
import type { RefusalReason } from './wallet/errors';
import { REFUSALS as ZCASH } from './zcash/zcashApiAdapter';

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
      ['ApplyTxError (ConwayCertsFailure (CertFailure (DelegFailure (StakeKeyRegisteredDELEG', 'other'],
      ['ApplyTxError (ConwayWdrlNotDelegatedToDRep', 'other'],
    ],
  ],
  [
    'Cosmos',
    COSMOS,
    [
      ['account sequence mismatch, expected 8, got 7: incorrect account sequence', 'placeTaken'],
      ['tx already exists in cache', 'known'],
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
  ['TON', TON, [['External message was not accepted: exitcode=33', 'placeTaken']]],
  [
    'Sui',
    SUI,
    [
      ['InsufficientCoinBalance', 'funds'],
      ['Unable to perform gas selection due to insufficient SUI balance', 'funds'],
      ['InsufficientGas', 'other'],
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
    ],
  ],
];

test.each(
  TOLD.flatMap(([chain, refusals, told]) =>
    told.map(([words, reason]) => [chain, words, reason, refusals] as const),
  ),
)('%s: "%s" means %s', (_chain, words, reason, refusals) => {
  const error = new Error(words);
  const told = toRefusal(error, refusals);
  if (reason) expect(told).toMatchObject({ message: words, reason });
  else expect(told).toBe(error);
});
