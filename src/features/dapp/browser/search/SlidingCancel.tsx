/*
 * Animates a cancel button by one shared value between 0 and 1, which drives both its width and
 * its opacity.
 */
import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { APPEAR } from '@/ui/overlay/motion';
import { Text } from '@/ui/text/Text';
import { Touchable } from '@/ui/touchable/Touchable';

/** The width in percent of the row. */
const WIDTH = 16;

/** A cancel button that slides in while the field beside it is edited. */
export function SlidingCancel({ isVisible, onPress }: { isVisible: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const progress = useSharedValue(0);
  // The timing starts from the current value, so a change halfway turns around without a jump.
  useEffect(() => {
    progress.value = withTiming(isVisible ? 1 : 0, APPEAR);
  }, [isVisible, progress]);
  // Halfway, at 0.5, the button takes 8% of the row at half opacity.
  const style = useAnimatedStyle(
    () => ({ width: `${progress.value * WIDTH}%`, opacity: progress.value }),
    [progress],
  );
  // It stays mounted while hidden so that it can slide out, and is therefore disabled and hidden
  // from screen readers.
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
