/**
 * Permit2 takes tokens for shops. The payer allows it the tokens, which moves nothing, and signs each payment. The
 * token's contract checks the allowance, and this file the signature.
 */
import { verifyTypedData } from 'ethers';
import type { EvmNode } from '../nodes/evmNode';
import { word } from '../nodes/words';

const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';
const WITHOUT_LIMIT = 2n ** 256n - 1n;

/** Wallets derive the domain's type from its fields. */
const TYPES = {
  PermitTransferFrom: [
    { name: 'permitted', type: 'TokenPermissions' },
    { name: 'spender', type: 'address' },
    { name: 'nonce', type: 'uint256' },
    { name: 'deadline', type: 'uint256' },
  ],
  TokenPermissions: [
    { name: 'token', type: 'address' },
    { name: 'amount', type: 'uint256' },
  ],
};

export interface Permit {
  owner: string;
  token: string;
  value: bigint;
  chainId: number;
  spender: string;
  nonce: string;
  /** In seconds since 1970. */
  deadline: number;
}

const toTypedData = ({ token, value, chainId, spender, nonce, deadline }: Permit) => ({
  types: TYPES,
  domain: { name: 'Permit2', chainId, verifyingContract: PERMIT2 },
  primaryType: 'PermitTransferFrom',
  message: { permitted: { token, amount: String(value) }, spender, nonce, deadline },
});

const isAllowed = async (node: EvmNode, { owner, token, value }: Permit): Promise<boolean> =>
  (await node.getAllowance(token, owner, PERMIT2)) >= value;

/** What the payer has to sign: an allowance, unless there is one, and the payment. */
export async function askForPermit(node: EvmNode, permit: Permit) {
  const { owner, token } = permit;
  const data = `0x095ea7b3${word(PERMIT2)}${word(WITHOUT_LIMIT)}`;
  const approval = {
    method: 'eth_sendTransaction',
    params: [{ from: owner, to: token, value: '0x0', data }],
  };
  const payment = {
    method: 'eth_signTypedData_v4',
    params: [owner, JSON.stringify(toTypedData(permit))],
  };
  return (await isAllowed(node, permit)) ? [payment] : [approval, payment];
}

/** Why the contract would refuse this payment. */
export async function findRefusal(
  node: EvmNode,
  permit: Permit,
  signature: string,
): Promise<string | undefined> {
  const { domain, types, message } = toTypedData(permit);
  const signer = verifyTypedData(domain, types, message, signature);
  if (signer.toLowerCase() !== permit.owner.toLowerCase()) return 'Invalid signature';
  return (await isAllowed(node, permit)) ? undefined : 'Allowance too low';
}

/** Resolves to the transaction's ID. */
export async function takeTokens(
  node: EvmNode,
  { owner, token, value }: Permit,
  recipient: string,
): Promise<string> {
  await node.call('anvil_impersonateAccount', PERMIT2);
  await node.call('anvil_setBalance', PERMIT2, '0xde0b6b3a7640000');
  const data = `0x23b872dd${word(owner)}${word(recipient)}${word(value)}`;
  const { transactionHash } = await node.call<{ transactionHash: string }>('eth_sendTransactionSync', {
    from: PERMIT2,
    to: token,
    data,
  });
  return transactionHash;
}
