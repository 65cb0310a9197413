import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { flowActions, selectCustomEvmInput } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { getStore } from '@/state/store';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AddCoinHintContainer, type ShowAddCoinHint } from './AddCoinHintContainer';
import { AllowAddCustomEvmNetworkModal } from './AllowAddCustomEvmNetworkModal';

/** By then the sheet has closed, and the user has read the message. */
const HINT_AFTER_MS = 1000;

/** Shows a web page's request for a network to the user, then offers to add its coin. */
export function AllowAddCustomModalContainer() {
  const requested = useTypedSelector(selectCustomEvmInput);
  const [customNetwork, setCustomNetwork] = useState<typeof requested>();
  const showHint = useVoidableRef<ShowAddCoinHint>();
  const dispatch = useDispatch();
  // Keeps the request until the sheet's closing animation is over.
  useEffect(() => {
    if (requested) setCustomNetwork(requested);
  }, [requested]);
  /** While a slow node is checked, the user may have gone to a page that asks for another network. */
  const settle = () => {
    if (selectCustomEvmInput(getStore().getState()) === requested)
      dispatch(flowActions.customNetworkInputChanged(undefined));
  };
  return (
    <>
      <AllowAddCustomEvmNetworkModal
        customNetwork={customNetwork}
        isAsked={!!requested}
        // Tells the page that the request is done. It finds the result in the list of networks.
        onSettled={settle}
        onSaved={coinType => setTimeout(() => showHint.current?.(coinType), HINT_AFTER_MS)}
      />
      <AddCoinHintContainer showRef={showHint} />
    </>
  );
}
