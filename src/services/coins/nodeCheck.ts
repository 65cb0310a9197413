import { parseChainId } from '@/coins/evmChains';
import { RPCFetcher } from '@/services/http/rpcFetcher';
import { insist } from '@/services/http/unanswered';
import type { CustomEvm } from '@/state/customEvm';

const PATIENCE_MS = 10_000;

/**
 * Checks that a node serves the expected chain before the network is stored (EIP-3085). With a wrong chain ID, a
 * transaction signed for one chain would be valid on another. Throws if the node answers with another ID, or not at
 * all.
 */
export async function checkChainOfNode({ chainId, rpcUrl }: CustomEvm): Promise<void> {
  const node = new RPCFetcher(rpcUrl);
  node.axiosInstance.defaults.timeout = PATIENCE_MS;
  const served = parseChainId(String(await insist(() => node.call('eth_chainId'))));
  if (served !== chainId) throw new Error(`The node of chain ${chainId} serves chain ${served}`);
}
