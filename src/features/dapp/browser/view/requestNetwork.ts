import { DappRequestRejectedError, tooManyRequests } from '@/features/requests/foreignRequest';
import { isChainIdSupported } from '@/services/coins/evmNetworks';
import { type CustomNetworkInput, flowActions, selectCustomEvmInput } from '@/state/flow';
import { getStore } from '@/state/store';

/** Puts a page's request for a network before the person. Rejects unless the network is there afterwards. */
export async function requestNetwork(network: CustomNetworkInput): Promise<void> {
  const { getState, dispatch, subscribe } = getStore();
  const isOpen = () => selectCustomEvmInput(getState()) !== undefined;
  if (isOpen()) throw tooManyRequests();
  dispatch(flowActions.customNetworkInputChanged(network));
  await new Promise<void>(resolve => {
    const stop = subscribe(() => {
      if (isOpen()) return;
      stop();
      resolve();
    });
  });
  if (!isChainIdSupported(Number(network.chainId))) throw new DappRequestRejectedError('User rejected');
}
