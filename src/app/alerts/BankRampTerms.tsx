/*
 * Delays the import of the terms sheet until its flag in the store is first set.
 */
import { useEffect, useState } from 'react';
import { selectIsBridgeXyzTermsOfUseModalVisible } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { latePart } from '@/ui/late/latePart';

const Terms = latePart(async () => {
  const { BridgeXyzTermsOfUseModalContainer } = await import(
    '@/features/bankRamp/entry/BridgeXyzTermsOfUseModalContainer'
  );
  return BridgeXyzTermsOfUseModalContainer;
});

/** Loaded when first needed, and kept mounted for its closing animation. */
export function BankRampTerms() {
  const isVisible = useTypedSelector(selectIsBridgeXyzTermsOfUseModalVisible);
  const [wasOpened, setWasOpened] = useState(false);
  // Nothing sets `wasOpened` back, so after the flag is cleared the sheet stays mounted, and a
  // second opening finds it already there.
  useEffect(() => {
    if (isVisible) setWasOpened(true);
  }, [isVisible]);
  return wasOpened && <Terms />;
}
