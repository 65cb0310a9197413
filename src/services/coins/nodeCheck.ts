import { parseChainId } from '@/coins/evmChains';
import { RPCFetcher } from '@/services/http/rpcFetcher';
import type { CustomEvm } from '@/state/customEvm';

const PATIENCE_MS = 10_000;

/**
 * Before a network is stored, its node says which chain it serves (EIP-3085). Under a wrong number, what a person signs
 * for the one chain would be valid on the other. Throws for a wrong answer, and for none.
 */
export async function checkChainOfNode({ chainId, rpcUrl }: CustomEvm): Promise<void> {
  const node = new RPCFetcher(rpcUrl);
  node.axiosInstance.defaults.timeout = PATIENCE_MS;
  const served = parseChainId(String(await node.call('eth_chainId')));
  if (served !== chainId) throw new Error(`The node of chain ${chainId} serves chain ${served}`);
}
