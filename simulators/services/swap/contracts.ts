/** The contract of a provider, on the real node of each EVM chain. */
import { AbiCoder, keccak256, toBeHex } from 'ethers';
import { type EvmNode, getEvmNode } from '../nodes/evmNode';
import { toSmallestUnit } from '../nodes/units';
import { word } from '../nodes/words';
import type { SwapAsset } from './currencies';
import { EXCHANGE_CODE } from './exchangeCode';
import { findPriceShare, type Loss, noteLoss } from './losses';
import { describeProvider, type Quote } from './quotes';

const EXCHANGE = '0x5a4b9e1c7d3f20861b5c8a7e94d2f06b3e1c7a58';
const SWAP_COIN = '0x6d5551c6';
const SWAP_TOKEN = '0x8ec2243c';
const APPROVE = '0x095ea7b3';
const WITHOUT_LIMIT = 2n ** 256n - 1n;

const deployed = new Set<string>();

async function openExchange(chain: string): Promise<EvmNode> {
  const node = await getEvmNode(chain);
  if (!deployed.has(chain)) await node.call('anvil_setCode', EXCHANGE, EXCHANGE_CODE);
  deployed.add(chain);
  return node;
}

/** In hundredths of a percent, as the contract counts. */
const toLost = (share: number): bigint => BigInt(Math.round((1 - share) * 10_000));

/** From now on, the contract refuses calls that don't allow for it. */
export async function lose(loss: Loss): Promise<void> {
  noteLoss(loss);
  const { chain, address, tax = 0 } = loss;
  const node = await openExchange(chain);
  const place = keccak256(AbiCoder.defaultAbiCoder().encode(['address', 'uint256'], [address, 0]));
  const lost = toLost(findPriceShare(address) * (1 - tax / 100));
  await node.call('anvil_setStorageAt', EXCHANGE, place, toBeHex(lost, 32));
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
 * The contract call that pays the coins of an order into its vault, unless they bring too little by then. Its gas has a
 * margin, as the call may need more a moment later.
 */
export async function callExchange(
  { chain, tokenId }: SwapAsset,
  from: string,
  units: bigint,
  vault: string,
  slippage: number,
) {
  const mostLost = toLost(findPriceShare(from) * (1 - slippage / 100));
  const node = await openExchange(chain);
  const call = tokenId
    ? {
        to: EXCHANGE,
        value: '0',
        data: SWAP_TOKEN + word(tokenId) + word(units) + word(vault) + word(mostLost),
      }
    : { to: EXCHANGE, value: String(units), data: SWAP_COIN + word(vault) + word(mostLost) };
  const gas = await node
    .call<string>('eth_estimateGas', { ...call, from, value: `0x${BigInt(call.value).toString(16)}` })
    .catch(() => undefined);
  return { ...call, gas: gas && String((BigInt(gas) * 12n) / 10n) };
}
