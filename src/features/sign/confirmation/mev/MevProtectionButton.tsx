import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { useDispatchNewFeatureHintHidden, useNewFeatureHintVisible } from '@/state/featureVersion';
import { useEnableMevProtection } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { BottomHintView } from './BottomHintView';
import { Tooltip } from './Tooltip';
import { MEVButtonUiStatus } from './useMevProtectionUseCase';

const HINT_AFTER_MS = 4000;
const HINT_MS = 1200;

interface Props {
  mevBtnUiStatus: MEVButtonUiStatus;
  /** Something speaks against the request. A green shield would say that it is safe. */
  isWarned?: boolean;
  onPress: () => void;
}

/** The shield in the header: transactions are protected from front-running, and from nothing else. */
export function MevProtectionButton({ mevBtnUiStatus, isWarned = false, onPress }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const isOn = useEnableMevProtection();
  const isHintNew = useNewFeatureHintVisible('Tx_MevProtectionHint');
  const [showsHint] = useState(isOn && isHintNew);
  const markSeen = useDispatchNewFeatureHintHidden('Tx_MevProtectionHint');

  if (mevBtnUiStatus === MEVButtonUiStatus.Loading)
    return <ActivityIndicator size={20} color={colors.text1} aria-label={t('cmm_loading')} />;
  if (mevBtnUiStatus === MEVButtonUiStatus.Hidden) return null;

  const color = isOn && !isWarned ? 'success' : 'text3';
  const button = (
    <Touchable
      aria-label={t(isOn ? 'tx_mevIsOpened' : 'tx_mevIsClosed')}
      hitSlop={12}
      style={{ alignItems: 'center' }}
      onPress={onPress}
    >
      <Icon name={isOn ? 'shield' : 'shield-off'} size={24} color={color} />
      <Text variant="label" color={color}>
        MEV
      </Text>
    </Touchable>
  );
  // Read once at mount: marking the hint as seen must not remount the button.
  // The hint would cover the warnings.
  if (!showsHint || isWarned) return button;
  return (
    <Tooltip
      delay={HINT_AFTER_MS}
      duration={HINT_MS}
      onClose={() => markSeen()}
      tooltipComponent={<BottomHintView text={t('tx_mevIsOpened')} gap={6} />}
    >
      {button}
    </Tooltip>
  );
}
