/** Aptos with the calls of its public node that a wallet needs. The chain's own library reads signed transactions. */
import {
  AccountAddress,
  AccountAuthenticatorEd25519,
  Deserializer,
  generateSigningMessageForTransaction,
  generateUserTransactionHash,
  SignedTransaction,
  SimpleTransaction,
  type TransactionAuthenticatorEd25519,
  type TransactionPayloadEntryFunction,
} from '@aptos-labs/ts-sdk';
import type { Ledger } from '../nodes/ledger';
import { NodeError } from '../nodes/nodeError';
import type { AccountTransaction, RpcMethods, SimulatedChains } from './chain';

const CHAIN_ID = 1;
/**
 * In octas, the smallest unit of APT, for each unit of gas. A transfer thus costs 900 octas, or
 * 100400 to a new address.
 */
const GAS_PRICE = 100;
/** In units of gas. The first payment to an address also pays for storing the new account. */
const GAS = { transfer: 9, newAccount: 1004 };

/**
 * Returns never, as it always throws, so each check in read() ends the reading on its own.
 */
const refuse = (code: string): never => {
  throw new Error(`Invalid transaction: Type: Validation Code: ${code}`);
};

/**
 * Whatever a node would reject outright throws here. A transaction that is accepted but fails on
 * the chain is returned with its failure and fee.
 */
function read(signed: string, ledger: Ledger): AccountTransaction {
  const { raw_txn: rawTransaction, authenticator } = SignedTransaction.deserialize(
    new Deserializer(Buffer.from(signed, 'hex')),
  );
  const { public_key: publicKey, signature } = authenticator as TransactionAuthenticatorEd25519;
  // The long form has a fixed length, so addresses can be compared as text.
  const from = rawTransaction.sender.toStringLong();
  const message = generateSigningMessageForTransaction(new SimpleTransaction(rawTransaction));
  if (!publicKey.verifySignature({ message, signature })) refuse('INVALID_SIGNATURE');
  // The signature only proves that the sender holds this key; this check ties the key to the
  // address that pays.
  if (publicKey.authKey().derivedAddress().toStringLong() !== from) refuse('INVALID_AUTH_KEY');
  if (rawTransaction.chain_id.chainId !== CHAIN_ID) refuse('BAD_CHAIN_ID');
  // Numbers start at 0 and leave no gaps: after three sent transactions only 3 is accepted, while
  // 2 is too old and 4 too new.
  const sequence = BigInt(ledger.countSent(from));
  if (rawTransaction.sequence_number < sequence) refuse('SEQUENCE_NUMBER_TOO_OLD');
  if (rawTransaction.sequence_number > sequence) refuse('SEQUENCE_NUMBER_TOO_NEW');
  const seconds = BigInt(Math.floor(Date.now() / 1000));
  if (rawTransaction.expiration_timestamp_secs <= seconds) refuse('TRANSACTION_EXPIRED');
  const { gas_unit_price: price, max_gas_amount: limit } = rawTransaction;
  if (price < GAS_PRICE) refuse('GAS_UNIT_PRICE_BELOW_MIN_BOUND');
  // The whole limit must be covered, not just the gas used: 2000 units at 100 need 200000 octas.
  if (ledger.getBalance(from) < price * limit) refuse('INSUFFICIENT_BALANCE_FOR_TRANSACTION_FEE');

  const { entryFunction } = rawTransaction.payload as TransactionPayloadEntryFunction;
  const { module_name: module, function_name: name, args } = entryFunction;
  // Arguments arrive as plain bytes without types, so each gets a reader of its own, to be read as
  // an address and a 64-bit number below.
  const [recipient, amount] = args.map(value => new Deserializer(value.bcsToBytes()));
  if (`${module.name.identifier}::${name.identifier}` !== 'aptos_account::transfer' || !recipient || !amount)
    throw new Error('Only transfers are known here');
  const to = AccountAddress.deserialize(recipient).toStringLong();
  const octas = amount.deserializeU64();
  // An address without entries in the ledger counts as new.
  const used = ledger.getEntries(to).length ? GAS.transfer : GAS.newAccount;
  // Nodes simulate a transaction before they accept it.
  if (limit < used) refuse('MAX_GAS_UNITS_BELOW_MIN_TRANSACTION_GAS_UNITS');
  const fee = price * BigInt(used);
  // Example: a balance of 200000 covers the limit of 2000 units at 100, but sending 199500 with a
  // fee of 900 needs 200400, so the transfer fails.
  return {
    // Nodes only look whether the fee can be paid.
    failure: ledger.getBalance(from) < octas + fee ? 'EINSUFFICIENT_BALANCE' : undefined,
    txId: generateUserTransactionHash({
      transaction: new SimpleTransaction(rawTransaction),
      senderAuthenticator: new AccountAuthenticatorEd25519(publicKey, signature),
    }),
    payer: from,
    fee,
    moves: [{ from, to, amount: octas }],
  };
}

/** Where APT itself is described as a token. */
const APT = '0xa';

/** The node has a path for each thing. */
const methods = (ledger: Ledger): RpcMethods => ({
  '': () => ({ chain_id: CHAIN_ID }),
  estimate_gas_price: () => ({ gas_estimate: GAS_PRICE }),
  'accounts/*': (path: string) => {
    const [address = '', ...resource] = path.split('/');
    // Anything after the address asks for a resource, and only the one address of APT has any. The
    // type in the reply is the last part of the path.
    if (resource.length) {
      if (address !== APT) throw new NodeError(404, { error_code: 'resource_not_found' });
      return { type: resource.at(-1), data: { owner: '0x1' } };
    }
    // An address that the ledger has no entry for doesn't exist yet, which is also what makes a
    // transfer to it dearer.
    if (!ledger.getEntries(address).length) throw new NodeError(404, { error_code: 'account_not_found' });
    // The key equals the address because read() accepts no other key for an account.
    return { sequence_number: String(ledger.countSent(address)), authentication_key: address };
  },
  'transactions/*': (path: string) => {
    const entry = ledger.find(path.replace('by_hash/', ''));
    if (!entry) throw new NodeError(404, { error_code: 'transaction_not_found' });
    return { type: 'user_transaction', success: !entry.failure };
  },
});

export const aptos: SimulatedChains = {
  APTOS: {
    fee: '0.002',
    // Together they make the fee above: 2000 × 100 = 200000 octas = 0.002 APT.
    params: () => ({ gas: '2000', gasPrice: String(GAS_PRICE) }),
    read,
    node: methods,
  },
};
