/**
 * A partner that holds Bitcoin and issues LBTC for it. Keeps the customers' signatures and the state of each deposit.
 */
import { AbiCoder, concat, Interface, keccak256, verifyMessage, verifyTypedData, zeroPadValue } from 'ethers';
import { seededHash } from '../coin/random';
import { getEvmNode } from '../nodes/evmNode';
import { BASCULE } from '../nodes/lbtcCode';
import { getLedger } from '../nodes/ledger';
import { toAddress } from '../nodes/scripts';
import { makeDepositAddress } from './depositAddress';

export const LBTC = '0x8236a87084f8b84306f72007f36f2618a5634494';
export const ETHEREUM = 'DESTINATION_BLOCKCHAIN_ETHEREUM';
/** The value of one LBTC in BTC. */
export const RATIO = 1.002;
/** What the contract keeps of LBTC that are turned back, in satoshi. */
const REDEEM_FEE = 10_000n;
const LEAST_DEPOSIT = 20_000n;

const contracts = new Interface([
  'function mint(bytes payload, bytes proof)',
  'function redeemForBtc(bytes scriptPubKey, uint256 value)',
  'function report(bytes32 deposit)',
  'function eip712Domain() view returns (bytes1, string name, string version, uint256 chainId, address verifyingContract, bytes32, uint256[])',
]);

/** How far the notaries are with a payment. */
type Stage = 'PENDING' | 'SESSION_APPROVED' | 'FAILED';

interface Customer {
  depositAddress?: string;
  /** The wallet that the address was made for. */
  referral?: string;
  /** When the signature for the network fee runs out, in seconds since 1970. */
  feeExpiry?: number;
  /** The payments that were noticed, by transaction and output. */
  stages: Map<string, Stage>;
  /** The Ethereum transactions that were noticed: claims, and LBTC turned back. */
  noticed: Set<string>;
  /** The Bitcoin transactions that paid for LBTC. */
  payouts: Map<string, string>;
}

const customers = new Map<string, Customer>();

export function findCustomer(address: string): Customer {
  const key = address.toLowerCase();
  const customer = customers.get(key) ?? { stages: new Map(), noticed: new Set(), payouts: new Map() };
  customers.set(key, customer);
  return customer;
}

const requireSigner = (signer: string, address: string): void => {
  if (signer.toLowerCase() !== address.toLowerCase()) throw new Error('signature of another address');
};

/** What a customer signs for the contract, by the contract's own word. */
async function readDomain() {
  const call = contracts.encodeFunctionData('eip712Domain');
  const answer = await (await getEvmNode('ETH')).read(LBTC, call);
  const { name, version, chainId, verifyingContract } = contracts.decodeFunctionResult(
    'eip712Domain',
    answer,
  );
  return { name, version, chainId, verifyingContract };
}
const FEE_APPROVAL = {
  feeApproval: ['chainId', 'fee', 'expiry'].map(name => ({ name, type: 'uint256' })),
};

/** An approval is in force, and no second one is taken. */
export class AlreadyApprovedError extends Error {}

/** Throws if somebody else has signed, or something else than the contract would accept. */
export async function takeNetworkFee(address: string, signature: string, typedData: string): Promise<void> {
  const { account, message } = JSON.parse(typedData);
  requireSigner(account ?? '', address);
  requireSigner(verifyTypedData(await readDomain(), FEE_APPROVAL, message, signature), address);
  if (typeof message.fee !== 'string' || typeof message.expiry !== 'number')
    throw new Error('wrong types of fee or expiry');
  if (message.expiry * 1000 < Date.now()) throw new Error('expired');
  const customer = findCustomer(address);
  if (Number(customer.feeExpiry) * 1000 > Date.now())
    throw new AlreadyApprovedError('an approval is in force');
  customer.feeExpiry = message.expiry;
}

export const takeDestination = (address: string, signature: string): void =>
  requireSigner(verifyMessage('destination chain id is 1', signature), address);

export function openDeposit(address: string, referral: string): string {
  const customer = findCustomer(address);
  customer.referral ??= referral;
  customer.depositAddress ??= makeDepositAddress(address, LBTC, customer.referral);
  return customer.depositAddress;
}

interface Payment {
  key: string;
  txId: string;
  index: number;
  amount: bigint;
  time: number;
}

const paidInto = ({ depositAddress }: Customer): Payment[] =>
  (depositAddress ? getLedger('BTC').getEntries(depositAddress) : []).flatMap(({ txId, receivers, time }) =>
    receivers.flatMap(({ address, amount }, index) =>
      address === depositAddress ? [{ key: `${txId}/${index}`, txId, index, amount, time }] : [],
    ),
  );

/** What the contract mints for, and the number under which it is reported to the second check. */
function noteOf(address: string, { key, amount }: Payment) {
  const encode = (types: string[], values: unknown[]) => AbiCoder.defaultAbiCoder().encode(types, values);
  const [token, recipient, nobody] = [LBTC, address, '0x'].map(text => zeroPadValue(text, 32));
  const nonce = BigInt(`0x${seededHash(key)}`);
  const value = BigInt(Math.floor(Number(amount) / RATIO));
  const body = concat(['0x155b6b13', encode(['bytes32', 'bytes32', 'uint256'], [token, recipient, value])]);
  const payload = concat([
    '0xe288fb4a',
    encode(
      ['bytes32', 'uint256', 'bytes32', 'bytes32', 'bytes32', 'bytes'],
      [`0x${seededHash('path')}`, nonce, nobody, token, nobody, body],
    ),
  ]);
  const deposit = encode(
    ['uint256', 'uint256', 'bytes32', 'bytes32', 'uint256'],
    [nonce, 1, recipient, token, value],
  );
  return { payload, proof: keccak256(payload), value, reportId: keccak256(deposit) };
}

/** The successful calls of the contract, by anybody. */
async function listCalls(name: string) {
  const { transactions } = await (await getEvmNode('ETH')).getTransactions();
  return transactions.flatMap(({ hash, from, to, input, succeeded }) => {
    const call = to?.toLowerCase() === LBTC && succeeded ? contracts.parseTransaction({ data: input }) : null;
    return call?.name === name ? [{ hash, from, args: call.args }] : [];
  });
}

/** Fields that are zero, false or empty are left out. */
export async function listDeposits(address: string) {
  const customer = findCustomer(address);
  const mints = (await listCalls('mint')).filter(({ hash }) => customer.noticed.has(hash));
  return paidInto(customer).flatMap(payment => {
    const stage = customer.stages.get(payment.key);
    if (!stage) return [];
    const { payload, proof, value } = noteOf(address, payment);
    const claim = mints.find(({ args }) => args[0] === payload);
    return {
      txid: payment.txId,
      ...(payment.index && { index: payment.index }),
      value: String(payment.amount),
      token_amount: String(value),
      block_time: String(Math.floor(payment.time / 1000)),
      to_chain: ETHEREUM,
      token_address: LBTC,
      notarization_status: `NOTARIZATION_STATUS_${stage}`,
      ...(stage === 'PENDING' && { notarization_wait_dur: '3600' }),
      ...(stage === 'SESSION_APPROVED' && { raw_payload: payload.slice(2), proof }),
      ...(claim && { claim_tx: claim.hash }),
    };
  });
}

const listBurns = async (address: string) =>
  (await listCalls('redeemForBtc')).filter(({ from }) => from.toLowerCase() === address.toLowerCase());

export async function listUnstakes(address: string) {
  const { noticed, payouts } = findCustomer(address);
  return (await listBurns(address))
    .filter(({ hash }) => noticed.has(hash))
    .map(({ hash, from, args }) => ({
      tx_hash: hash,
      from_address: from,
      // After the fees, as the contract tells it.
      amount: String(args[1] - REDEEM_FEE),
      output_script: args[0].slice(2),
      ...(payouts.has(hash) && { payout_txid: payouts.get(hash) }),
    }));
}

export interface LombardStep {
  address: string;
  /**
   * The steps at the partner: it notices what happened on both chains, its notaries sign for a payment or refuse it, a
   * second service reports the payment to the contract, and LBTC that were turned back are paid out.
   */
  step: 'see' | 'notarise' | 'refuse' | 'report' | 'payOut';
}

/** Completes a step that takes hours in reality. */
export async function takeStep({ address, step }: LombardStep): Promise<void> {
  const customer = findCustomer(address);
  const { stages, noticed, payouts } = customer;
  const burns = await listBurns(address);
  for (const { hash } of [...(await listCalls('mint')), ...burns]) noticed.add(hash);
  for (const payment of paidInto(customer)) {
    const { key, amount } = payment;
    if (step === 'see' && !stages.has(key)) stages.set(key, amount < LEAST_DEPOSIT ? 'FAILED' : 'PENDING');
    if (step === 'notarise' && stages.get(key) === 'PENDING') stages.set(key, 'SESSION_APPROVED');
    if (step === 'refuse' && stages.get(key) === 'PENDING') stages.set(key, 'FAILED');
    if (step === 'report' && stages.get(key) === 'SESSION_APPROVED') {
      const report = contracts.encodeFunctionData('report', [noteOf(address, payment).reportId]);
      await (await getEvmNode('ETH')).sendFromTreasury(BASCULE, report);
    }
  }
  for (const { hash, args } of step === 'payOut' ? burns : []) {
    if (payouts.has(hash)) continue;
    payouts.set(hash, seededHash(hash));
    const satoshi = Number(args[1] - REDEEM_FEE) * RATIO;
    getLedger('BTC').fund(toAddress('BTC', Buffer.from(args[0].slice(2), 'hex')), (satoshi / 1e8).toFixed(8));
  }
}
