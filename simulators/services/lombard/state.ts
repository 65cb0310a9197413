/**
 * A partner that holds Bitcoin and issues LBTC for it. Keeps the customers' signatures and the state of each deposit.
 */
import { AbiCoder, Interface, keccak256, verifyMessage, verifyTypedData } from 'ethers';
import { getEvmNode } from '../nodes/evmNode';
import { getLedger } from '../nodes/ledger';
import { toAddress } from '../nodes/scripts';
import { newDeposit } from '../swap/deposits';

export const LBTC = '0x8236a87084f8b84306f72007f36f2618a5634494';
/** The value of one LBTC in BTC. */
export const RATIO = 1.002;
export const FEES = { mintingFee: '0.000012', redeemFee: '0.0001', minRedeemAmount: '0.0001' };

const lbtc = new Interface([
  'function redeem(bytes scriptPubKey, uint256 value)',
  'function isMinted(bytes32 deposit) view returns (bool)',
]);

interface Customer {
  depositAddress?: string;
  networkFee?: { signature: string; expirationDate: number };
  /** Bitcoin's transactions that the notaries have seen, and those that they have signed for. */
  seen: Set<string>;
  notarised: Set<string>;
  paid: Set<string>;
}

const customers = new Map<string, Customer>();

export function findCustomer(address: string): Customer {
  const key = address.toLowerCase();
  const customer = customers.get(key) ?? { seen: new Set(), notarised: new Set(), paid: new Set() };
  customers.set(key, customer);
  return customer;
}

interface SignedFee {
  address: string;
  signature: string;
  typedData: string;
}

/** Throws if somebody else has signed. */
export function takeNetworkFee({ address, signature, typedData }: SignedFee): void {
  const { domain, types, message } = JSON.parse(typedData);
  const { EIP712Domain: _, ...signedTypes } = types;
  const signer = verifyTypedData(domain, signedTypes, message, signature);
  if (signer.toLowerCase() !== address.toLowerCase()) throw new Error('signature of another address');
  if (Number(message.expiry) * 1000 < Date.now()) throw new Error('expired');
  findCustomer(address).networkFee = { signature, expirationDate: Number(message.expiry) };
}

export function takeDestination(address: string, message: string, signature: string): void {
  if (verifyMessage(message, signature).toLowerCase() !== address.toLowerCase())
    throw new Error('signature of another address');
}

export function openDeposit(address: string): string {
  const customer = findCustomer(address);
  customer.depositAddress ??= newDeposit('BTC', `lombard/${address.toLowerCase()}`).address;
  return customer.depositAddress;
}

const paidInto = (depositAddress: string) =>
  getLedger('BTC')
    .getEntries(depositAddress)
    .flatMap(({ txId, receivers }) =>
      receivers.flatMap(({ address, amount }) => (address === depositAddress ? [{ txId, amount }] : [])),
    );

/** The data for the contract: recipient and amount of a payment. */
function noteOf(address: string, txId: string, amount: bigint) {
  const payload = AbiCoder.defaultAbiCoder().encode(
    ['address', 'uint256', 'bytes32'],
    [address, BigInt(Math.floor(Number(amount) / RATIO)), `0x${txId}`],
  );
  return { rawPayload: payload, proof: keccak256(payload) };
}

export async function listDeposits(address: string) {
  const { depositAddress, seen, notarised } = findCustomer(address);
  if (!depositAddress) return [];
  const node = await getEvmNode('ETH');
  return Promise.all(
    paidInto(depositAddress)
      .filter(({ txId }) => seen.has(txId))
      .map(async ({ txId, amount }) => {
        const isNotarised = notarised.has(txId);
        const question = lbtc.encodeFunctionData('isMinted', [`0x${txId}`]);
        return {
          txHash: txId,
          amount: String(amount),
          isClaimed: BigInt(await node.read(LBTC, question)) === 1n,
          notarizationWaitDur: isNotarised ? 0 : 3600,
          basculeStatus: isNotarised ? 'reported' : 'unreported',
          ...(isNotarised && noteOf(address, txId, amount)),
        };
      }),
  );
}

async function listRequests(address: string) {
  const { transactions } = await (await getEvmNode('ETH')).getTransactions();
  return transactions.flatMap(({ hash, from, to, input, succeeded }) => {
    if (to?.toLowerCase() !== LBTC || from.toLowerCase() !== address.toLowerCase() || !succeeded) return [];
    const call = lbtc.parseTransaction({ data: input });
    if (call?.name !== 'redeem') return [];
    const [script, value] = call.args as unknown as [string, bigint];
    const toAddressText = toAddress('BTC', Buffer.from(script.slice(2), 'hex'));
    return [{ txHash: hash, fromAddress: from, toAddress: toAddressText, amount: value }];
  });
}

export async function listUnstakes(address: string) {
  const { paid } = findCustomer(address);
  const requests = await listRequests(address);
  return requests.map(({ amount, ...request }) => ({
    ...request,
    amount: String(amount),
    isPaid: paid.has(request.txHash),
  }));
}

export interface LombardStep {
  address: string;
  /** The steps at the partner: the notaries notice a payment, they sign for it, and burnt LBTC are paid out. */
  step: 'see' | 'notarise' | 'payOut';
}

/** Completes a step that takes hours in reality. */
export async function takeStep({ address, step }: LombardStep): Promise<void> {
  const customer = findCustomer(address);
  if (step !== 'payOut') {
    for (const { txId } of customer.depositAddress ? paidInto(customer.depositAddress) : [])
      (step === 'see' ? customer.seen : customer.notarised).add(txId);
    return;
  }
  for (const { txHash, toAddress: receiver, amount } of await listRequests(address)) {
    if (customer.paid.has(txHash)) continue;
    customer.paid.add(txHash);
    const satoshi = Number(amount) * RATIO - Number(FEES.redeemFee) * 1e8;
    getLedger('BTC').fund(receiver, (satoshi / 1e8).toFixed(8));
  }
}
