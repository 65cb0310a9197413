import { openChain } from '../chains/chains';
import { getLedger } from './ledger';

/** Calls a chain's node for a simulated service. Chains are named by the backend's symbol. */
export async function askNode<T>(chain: string, method: string, ...params: unknown[]): Promise<T> {
  const answer = (await openChain(chain))?.node?.(getLedger(chain))[method];
  if (!answer) throw new Error(`the node of ${chain} has no ${method}`);
  return (await answer(...(params as never[]))) as T;
}
