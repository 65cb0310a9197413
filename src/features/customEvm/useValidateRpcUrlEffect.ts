/*
 * Asks each given node for its network after mounting and returns which URLs answered. The checks
 * run side by side and their results are stored together.
 */
import { useState } from 'react';
import { ethersProviderFactoryByUrl } from '@/chains/ethereum/provider';
import { useIsMountedRef, useMountEffect } from '@/utils/hooks/lifecycle';

/** Whether each node has responded. Empty until all checks are finished. */
export type RpcUrlReachabilityMap = Readonly<Record<string, boolean>>;

/**
 * Turns failures into false, because a single rejection would make `Promise.all` drop the results
 * of the other nodes.
 */
async function answers(rpcUrl: string): Promise<boolean> {
  try {
    const provider = ethersProviderFactoryByUrl(rpcUrl);
    await provider.getNetwork().finally(() => provider.destroy());
    return true;
  } catch {
    return false;
  }
}

/** Checks the nodes once, when the screen opens. */
export function useValidateRpcUrlEffect(rpcUrls: readonly string[]): RpcUrlReachabilityMap {
  const isMounted = useIsMountedRef();
  const [reachability, setReachability] = useState<RpcUrlReachabilityMap>({});
  useMountEffect(() => {
    Promise.all(rpcUrls.map(async rpcUrl => [rpcUrl, await answers(rpcUrl)] as const)).then(answered => {
      // The screen may have closed before the slowest node answered.
      if (isMounted.current) setReachability(Object.fromEntries(answered));
    });
  });
  return reachability;
}
