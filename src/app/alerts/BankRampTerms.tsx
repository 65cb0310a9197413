import { lazy, Suspense, useEffect, useState } from 'react';
import { selectIsBridgeXyzTermsOfUseModalVisible } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { withTexts } from '@/ui/i18n/translations';

const Terms = lazy(async () => {
  const file = import('@/features/bankRamp/entry/BridgeXyzTermsOfUseModalContainer');
  return { default: (await withTexts(file, 'bankRamp')).BridgeXyzTermsOfUseModalContainer };
});

/** Comes when it is first asked for, and then stays for its way out. */
export function BankRampTerms() {
  const isVisible = useTypedSelector(selectIsBridgeXyzTermsOfUseModalVisible);
  const [wasOpened, setWasOpened] = useState(false);
  useEffect(() => {
    if (isVisible) setWasOpened(true);
  }, [isVisible]);
  return (
    wasOpened && (
      <Suspense>
        <Terms />
      </Suspense>
    )
  );
}
