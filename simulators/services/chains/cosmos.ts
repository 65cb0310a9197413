/** The Cosmos family. Signed transactions are read with the chains' own message definitions. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { base64, bech32 } from '@scure/base';
import { MsgSend } from 'cosmjs-types/cosmos/bank/v1beta1/tx';
import { PubKey } from 'cosmjs-types/cosmos/crypto/secp256k1/keys';
import { MsgWithdrawDelegatorReward } from 'cosmjs-types/cosmos/distribution/v1beta1/tx';
import { MsgDelegate, MsgUndelegate } from 'cosmjs-types/cosmos/staking/v1beta1/tx';
import { AuthInfo, SignDoc, TxBody, TxRaw } from 'cosmjs-types/cosmos/tx/v1beta1/tx';
import { seededHash } from '../coin/random';
import type { Ledger } from '../nodes/ledger';
import { toCoinUnit, toSmallestUnit } from '../nodes/units';
import { type AccountTransaction, type SimulatedChain, type SimulatedChains, WITH_NUMBER } from './chain';

/**
 * Derived from the address, because params hands the number out and read puts it into the signed
 * document. If the two differed, no signature would fit. Five hex digits give at most 1,048,575.
 */
const accountNumberOf = (address: string) => Number.parseInt(seededHash(address).slice(0, 5), 16);

interface Network {
  chainId: string;
  prefix: string;
  denom: string;
  /**
   * In the smallest unit of the chain's coin, and often a fraction.
   */
  feePerGas: number;
  /** The share of a payment that is burned, in thousandths. */
  tax?: bigint;
}

/**
 * What every kind of message is reduced to, so that read can treat payments and staking alike. An
 * empty list of amounts means that only the fee is paid.
 */
interface Parts {
  payer: string;
  /** Whose coins are moved, if it isn't the payer of the fee. */
  sender?: string;
  to: string;
  amount: { denom: string; amount: string }[];
}

const LONGEST_MEMO = 256;
const GAS_OF_CHECKS = 50_000;
const GAS_USED = 80_000;
const BURNED = 'burned';

/**
 * The ledger keeps staked coins under this name, as if it were an address. The space keeps it
 * apart from real ones, since bech32 has none.
 */
const stakeOf = (owner: string) => `${owner} staked`;

const KINDS: Readonly<Record<string, (message: Uint8Array) => Parts>> = {
  '/cosmos.bank.v1beta1.MsgSend'(message) {
    const { fromAddress: payer, toAddress: to, amount } = MsgSend.decode(message);
    // Throws the error of a real node for an invalid address.
    bech32.decode(to as `${string}1${string}`);
    return { payer, to, amount };
  },
  '/cosmos.staking.v1beta1.MsgDelegate'(message) {
    const { delegatorAddress: payer, amount } = MsgDelegate.decode(message);
    // Staking is an ordinary move to the owner's second account, so the ledger's balance check
    // covers it.
    return { payer, to: stakeOf(payer), amount: [amount] };
  },
  // Paid out at once. On the real chains, it takes three weeks.
  '/cosmos.staking.v1beta1.MsgUndelegate'(message) {
    const { delegatorAddress: payer, amount } = MsgUndelegate.decode(message);
    return { payer, sender: stakeOf(payer), to: payer, amount: [amount] };
  },
  '/cosmos.distribution.v1beta1.MsgWithdrawDelegatorReward'(message) {
    const { delegatorAddress: payer } = MsgWithdrawDelegatorReward.decode(message);
    return { payer, to: payer, amount: [] };
  },
};

/**
 * Has two ways to report trouble. What a node refuses at once is thrown and leaves no trace, while
 * a failure in a block is returned, so that the fee and the sequence number are used up.
 */
function read(
  signed: string,
  ledger: Ledger,
  { chainId, prefix, denom, feePerGas, tax = 0n }: Network,
): AccountTransaction {
  const bytes = base64.decode(signed);
  const { bodyBytes, authInfoBytes, signatures } = TxRaw.decode(bytes);
  const { messages, memo } = TxBody.decode(bodyBytes);
  const txId = bytesToHex(sha256(bytes)).toUpperCase();
  // Comes before the check of the sequence, which a repeated transaction would also fail, with a
  // less fitting message.
  if (ledger.find(txId)) throw new Error('tx already exists in cache');
  const { signerInfos, fee } = AuthInfo.decode(authInfoBytes);
  const [signer] = signerInfos;
  const [message] = messages;
  const readParts = message && KINDS[message.typeUrl];
  if (!signer?.publicKey || !readParts) throw new Error('tx parse error: unknown message');
  const { payer: from, sender = from, to, amount } = readParts(message.value);
  const { key } = PubKey.decode(signer.publicKey.value);
  // An address is the hash of the public key behind the chain's prefix. This ties the signer to
  // the payer named in the message, and refuses addresses of other chains.
  if (bech32.encode(prefix, bech32.toWords(ripemd160(sha256(key)))) !== from)
    throw new Error('pubKey does not match signer address: invalid pubkey');
  // Numbers start at 0, so the count of sent transactions is the next one: after three, 3 is
  // expected.
  const sequence = ledger.countSent(from);
  if (Number(signer.sequence) !== sequence)
    throw new Error(`account sequence mismatch, expected ${sequence}, got ${signer.sequence}`);
  // Rebuilds the bytes that were signed. Chain id and account number aren't part of the
  // transaction itself, so a signature made for another chain fails below.
  const doc = SignDoc.encode({
    bodyBytes,
    authInfoBytes,
    chainId,
    accountNumber: BigInt(accountNumberOf(from)),
  }).finish();
  if (!signatures[0] || !secp256k1.verify(signatures[0], doc, key))
    throw new Error('signature verification failed; please verify account number and chain-id: unauthorized');
  const [paid] = fee?.amount ?? [];
  // What was paid beyond the gas. On TERRA, 180,000 gas cost 180,000 × 28.325 = 5,098,500, so a
  // fee of 5,148,500 leaves 50,000 towards the tax.
  const beyondGas = Number(paid?.amount) - Number(fee?.gasLimit) * feePerGas;
  if (!fee || paid?.denom !== denom || beyondGas < 0) throw new Error('insufficient fee');
  const memoBytes = Buffer.byteLength(memo);
  if (memoBytes > LONGEST_MEMO)
    throw new Error(
      `maximum number of characters is ${LONGEST_MEMO} but received ${memoBytes}: memo too large`,
    );
  const limit = Number(fee.gasLimit);
  // A limit of 40,000 is refused here. One of 60,000 gets through, and becomes the failure "out of
  // gas" below.
  if (limit < GAS_OF_CHECKS) throw new Error(`out of gas in location: gasWanted: ${limit}: out of gas`);
  // The fee counts against the moved balance only if the payer's own account moves the same coin.
  // When stakes are released, the staked account gives the coins and the owner pays the fee.
  const feeOf = (coin: string) => (sender === from && coin === denom ? BigInt(paid.amount) : 0n);
  // A coin of the chain that follows a currency: "uusd" is the token "usd".
  const toTokenId = (coin: string) => (coin === denom ? undefined : coin.slice(1));
  // A node only checks signature and fee before it accepts a transaction. Other failures end up in a block.
  const isCovered = amount.every(
    coin => ledger.getBalance(sender, toTokenId(coin.denom)) >= BigInt(coin.amount) + feeOf(coin.denom),
  );
  // A tax that the fee doesn't cover is taken from what arrives, without a word.
  const withoutTax = (coin: { denom: string; amount: string }) => {
    // With 5 thousandths, 10,000,000 uluna owe 50,000. If the fee leaves that much beyond the gas,
    // all of it arrives, otherwise 9,950,000. For other coins the tax is always taken from the
    // amount.
    const taken = (BigInt(coin.amount) * tax) / 1000n;
    return BigInt(coin.amount) - (coin.denom === denom && beyondGas >= taken ? 0n : taken);
  };
  // Too little gas is named first, even if the funds are short as well.
  const failure = (limit < GAS_USED && 'out of gas') || (!isCovered && 'insufficient funds') || undefined;
  return {
    failure,
    txId,
    payer: from,
    fee: BigInt(paid.amount),
    memo,
    moves: amount.flatMap(coin => {
      const [arrives, tokenId] = [withoutTax(coin), toTokenId(coin.denom)];
      // The two moves add up to the amount in the message, so the sender loses exactly that.
      // Without a tax to take, the second move is left out.
      const burned = BigInt(coin.amount) - arrives;
      return [
        { from: sender, to, amount: arrives, tokenId },
        ...(burned ? [{ from: sender, to: BURNED, amount: burned, tokenId }] : []),
      ];
    }),
  };
}

/**
 * Offered to wallets, and well above GAS_USED, so a transaction built from params doesn't run out
 * of gas.
 */
const GAS = 180_000;

const taxOf = ({ tax = 0n }: Network, amount = '0', decimals: number) =>
  (toSmallestUnit(amount, decimals) * tax) / 1000n;

const chainOf = (network: Network): SimulatedChain => ({
  read: (signed, ledger) => read(signed, ledger, network),
  // The suggested fee includes the tax on a payment in the chain's coin: 10 LUNA on TERRA give
  // 5,098,500 + 50,000, just what read needs to let the full amount arrive. The tax on tokens
  // isn't added.
  params: ({ address, asset: { decimals, symbol }, ledger, material: { amountStr, tokenId } }) => ({
    chainId: network.chainId,
    accountNumber: String(accountNumberOf(address)),
    sequence: String(ledger.countSent(address)),
    gas: String(GAS),
    gasPrice: String(network.feePerGas),
    feeInfo: {
      type: 'COIN',
      value: toCoinUnit(
        BigInt(Math.ceil(GAS * network.feePerGas)) + taxOf(network, tokenId ? '0' : amountStr, decimals),
        decimals,
      ),
      symbol,
    },
  }),
});

export const cosmosFamily: SimulatedChains = {
  ATOM: chainOf({ chainId: 'cosmoshub-4', prefix: 'cosmos', denom: 'uatom', feePerGas: 0.025 }),
  CRO_ORG: {
    takes: WITH_NUMBER,
    ...chainOf({
      chainId: 'crypto-org-chain-mainnet-1',
      prefix: 'cro',
      denom: 'basecro',
      feePerGas: 0.05,
    }),
  },
  TERRA: chainOf({ chainId: 'columbus-5', prefix: 'terra', denom: 'uluna', feePerGas: 28.325, tax: 5n }),
  TERRA_2: chainOf({ chainId: 'phoenix-1', prefix: 'terra', denom: 'uluna', feePerGas: 0.015 }),
};
