import {
  DappRequestRejectedError,
  RequestRefusedError,
  tooManyRequests,
} from '@/features/requests/foreignRequest';
import { isChainIdSupported } from '@/services/coins/evmNetworks';
import { selectCurrentCardId } from '@/state/currentCard';
import { type CustomNetworkInput, flowActions, selectCustomEvmInput } from '@/state/flow';
import { getStore } from '@/state/store';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { hasOwnNetworks } from '../account/browserNetworks';

/** Asks the user to add a network for a page. Rejects if it wasn't added. */
export async function requestNetwork(network: CustomNetworkInput): Promise<void> {
  // Pages can't change the nodes of official chains, even if this card doesn't support them in the browser.
  const { getState, dispatch, subscribe } = getStore();
  const flow = getQDFlowTypeByCardId(selectCurrentCardId(getState()));
  if (isChainIdSupported(Number(network.chainId)) || !hasOwnNetworks(flow))
    throw new RequestRefusedError(4902, 'This wallet can’t use the network here.');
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

/** Called when the user leaves the page. */
export function dropNetworkRequest(): void {
  const { getState, dispatch } = getStore();
  if (selectCustomEvmInput(getState())) dispatch(flowActions.customNetworkInputChanged(undefined));
}
