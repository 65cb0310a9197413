/** What needs the library of Bitcoin's transactions. It is loaded when a payment is signed. */
export {
  composeFinalTransaction,
  createUnsignedTransactions,
  digestsOf,
  readTransaction,
} from 'coin-packages/zcash/library';
