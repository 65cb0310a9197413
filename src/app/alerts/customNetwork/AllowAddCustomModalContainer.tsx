import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { flowActions, selectCustomEvmInput } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AddCoinHintContainer, type ShowAddCoinHint } from './AddCoinHintContainer';
import { AllowAddCustomEvmNetworkModal } from './AllowAddCustomEvmNetworkModal';

/** The sheet of the request has gone, and its toast has been read. */
const HINT_AFTER_MS = 1000;

/** Puts a web page's request for a network before the person, then offers to add the coin of that network. */
export function AllowAddCustomModalContainer() {
  const requested = useTypedSelector(selectCustomEvmInput);
  const [customNetwork, setCustomNetwork] = useState<typeof requested>();
  const showHint = useVoidableRef<ShowAddCoinHint>();
  const dispatch = useDispatch();
  // The sheet keeps its texts during its closing animation.
  useEffect(() => {
    if (requested) setCustomNetwork(requested);
  }, [requested]);
  return (
    <>
      <AllowAddCustomEvmNetworkModal
        customNetwork={customNetwork}
        isAsked={!!requested}
        // The page that asked sees by this that the request is over, and by the list of networks how it ended.
        onSettled={() => dispatch(flowActions.customNetworkInputChanged(undefined))}
        onSaved={coinType => setTimeout(() => showHint.current?.(coinType), HINT_AFTER_MS)}
      />
      <AddCoinHintContainer showRef={showHint} />
    </>
  );
}
