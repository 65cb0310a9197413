/*
 * Makes one introduction sheet available to everything below it. A call to show stores the item
 * and its check as the wish, which mounts the sheet's lazily loaded part beside the children. The
 * wish is never cleared, so the sheet stays mounted and later calls replace it.
 */
import { type PropsWithChildren, useCallback, useState } from 'react';
import { BankRampIntroContext } from '@/features/pageActions/bankRampIntro';
import { latePart } from '@/ui/late/latePart';
import {
  RecommendServiceDesModalContext,
  type ShowRecommendServiceDesModal,
} from './recommendServiceContext';

/** Loaded when a service is pressed for the first time. */
const RecommendServiceDesModal = latePart(
  async () => (await import('./RecommendServiceDesModal')).RecommendServiceDesModal,
);

/** Contains all screens, so that they share one introduction. */
export function RecommendServiceDesModalProvider({ children }: PropsWithChildren) {
  const [wish, setWish] = useState<Parameters<ShowRecommendServiceDesModal>>();
  // The rest parameter creates a new array for each call, so even the same item counts as a new
  // wish.
  const show = useCallback<ShowRecommendServiceDesModal>((...next) => setWish(next), []);
  const explainBankRamp = useCallback(
    async (open: () => void) => {
      // No check is passed on, so continuing runs `open` without testing the wallet or its coins.
      const { getBridgeXyzItem } = await import('../explorerMenu');
      show(getBridgeXyzItem(open));
    },
    [show],
  );
  return (
    <RecommendServiceDesModalContext value={show}>
      <BankRampIntroContext value={explainBankRamp}>{children}</BankRampIntroContext>
      {wish && <RecommendServiceDesModal wish={wish} />}
    </RecommendServiceDesModalContext>
  );
}
