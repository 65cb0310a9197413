/** The contract of a provider, on the real node of each EVM chain. */
import { type EvmNode, getEvmNode } from '../nodes/evmNode';
import { toSmallestUnit } from '../nodes/units';
import { word } from '../nodes/words';
import type { SwapAsset } from './currencies';
import { EXCHANGE_CODE } from './exchangeCode';
import { describeProvider, type Quote } from './quotes';

const EXCHANGE = '0x5a4b9e1c7d3f20861b5c8a7e94d2f06b3e1c7a58';
const SWAP_COIN = '0x15c6ac66';
const SWAP_TOKEN = '0x803f07a6';
const APPROVE = '0x095ea7b3';
const WITHOUT_LIMIT = 2n ** 256n - 1n;

const deployed = new Set<string>();

async function openExchange(chain: string): Promise<EvmNode> {
  const node = await getEvmNode(chain);
  if (!deployed.has(chain)) await node.call('anvil_setCode', EXCHANGE, EXCHANGE_CODE);
  deployed.add(chain);
  return node;
}

/** The provider's current allowance, and the approval that the owner must sign if it isn't enough. */
export async function getAllowance({ provider, from, request }: Quote) {
  const described = { provider: provider.key, providerInfo: describeProvider(provider) };
  const { tokenId } = from;
  if (!provider.hasContract || !tokenId) return { ...described, approve: { allowance: '0' } };
  const node = await openExchange(from.chain);
  const allowance = await node.getAllowance(tokenId, request.fromAddress ?? '', EXCHANGE);
  const isEnough = allowance >= toSmallestUnit(request.fromAmount, from.decimals);
  // Tether's contract changes an allowance only from or to nothing.
  const next = from.symbol === 'USDT' && allowance > 0n ? 0n : WITHOUT_LIMIT;
  const data = `${APPROVE}${word(EXCHANGE)}${word(next)}`;
  return {
    ...described,
    approve: { allowance: String(allowance) },
    approveTransaction: isEnough ? null : { to: tokenId, data, gasPrice: '0' },
  };
}

/**
 * The contract call that pays the coins of an order into its vault. Its gas was estimated a moment ago, when the call
 * needed a little less.
 */
export async function callExchange(
  { chain, tokenId }: SwapAsset,
  from: string,
  units: bigint,
  vault: string,
) {
  const node = await openExchange(chain);
  const call = tokenId
    ? { to: EXCHANGE, value: '0', data: SWAP_TOKEN + word(tokenId) + word(units) + word(vault) }
    : { to: EXCHANGE, value: String(units), data: SWAP_COIN + word(vault) };
  const gas = await node
    .call<string>('eth_estimateGas', { ...call, from, value: `0x${BigInt(call.value).toString(16)}` })
    .catch(() => undefined);
  return { ...call, gas: gas && String((BigInt(gas) * 99n) / 100n) };
}
