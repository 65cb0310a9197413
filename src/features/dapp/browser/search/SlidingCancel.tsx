import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { APPEAR } from '@/ui/overlay/motion';
import { Text } from '@/ui/text/Text';
import { Touchable } from '@/ui/touchable/Touchable';

/** How much of the row it takes, in percent. */
const WIDTH = 16;

/** Beside a field while it is edited: makes room for itself, and leaves the field as it was. */
export function SlidingCancel({ isVisible, onPress }: { isVisible: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const progress = useSharedValue(0);
  useEffect(() => {
    progress.value = withTiming(isVisible ? 1 : 0, APPEAR);
  }, [isVisible, progress]);
  const style = useAnimatedStyle(
    () => ({ width: `${progress.value * WIDTH}%`, opacity: progress.value }),
    [progress],
  );
  return (
    <Animated.View style={[{ overflow: 'hidden', alignItems: 'center' }, style]} aria-hidden={!isVisible}>
      <Touchable hitSlop={14} disabled={!isVisible} onPress={onPress}>
        <Text variant="support" numberOfLines={1}>
          {t('cmm_cancel')}
        </Text>
      </Touchable>
    </Animated.View>
  );
}
