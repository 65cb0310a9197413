import {
  DappRequestRejectedError,
  RequestRefusedError,
  tooManyRequests,
} from '@/features/requests/foreignRequest';
import { isChainIdSupported } from '@/services/coins/evmNetworks';
import { type CustomNetworkInput, flowActions, selectCustomEvmInput } from '@/state/flow';
import { getStore } from '@/state/store';

/** Puts a page's request for a network before the person. Rejects unless the network is there afterwards. */
export async function requestNetwork(network: CustomNetworkInput): Promise<void> {
  // Chains that the wallet has keep their nodes, also where this card can't show them to pages.
  if (isChainIdSupported(Number(network.chainId)))
    throw new RequestRefusedError(4902, 'This wallet can’t use the network here.');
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
  if (!isChainIdSupported(Number(network.chainId))) throw new DappRequestRejectedError();
}

/** The page that asked has been left. */
export function dropNetworkRequest(): void {
  const { getState, dispatch } = getStore();
  if (selectCustomEvmInput(getState())) dispatch(flowActions.customNetworkInputChanged(undefined));
}
