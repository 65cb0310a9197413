import { type PropsWithChildren, useState } from 'react';
import { BottomHintView } from '@/features/sign/confirmation/mev/BottomHintView';
import { Tooltip } from '@/features/sign/confirmation/mev/Tooltip';
import { useDispatchNewFeatureHintHidden, useNewFeatureHintVisible } from '@/state/featureVersion';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { height } from '@/ui/theme/scale';
import { SECOND } from '@/utils/time';

/** A hint, shown once, that swaps can also pay to another address. It must not block touches. */
export function OtherAddressHint({ children }: PropsWithChildren) {
  const { t } = useTranslation();
  const isNew = useNewFeatureHintVisible('Swap_CustomToAddressHint');
  const [isShown] = useState(isNew);
  const markSeen = useDispatchNewFeatureHintHidden('Swap_CustomToAddressHint');
  if (!isShown) return children;
  return (
    <Tooltip
      delay={SECOND / 2}
      duration={5 * SECOND}
      onClose={() => markSeen()}
      tooltipComponent={<BottomHintView text={t('ex_des_customAddressHint')} width={height.touch} />}
    >
      {children}
    </Tooltip>
  );
}
