/*
 * Draws a row above a delete button and slides the row aside to uncover that button. The parent
 * owns the open state, while the shared value `shift` holds the distance moved. A drag writes
 * `shift` directly, and its end picks open or closed and reports the choice through `setIsOpen`.
 * When `isOpen` changes, from here or from the parent, the effect animates `shift` to the matching
 * rest position.
 */
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { ignoreNextPress } from '@/ui/gestures/ignoreNextPress';
import { Icon } from '@/ui/icon/Icon';
import { APPEAR } from '@/ui/overlay/motion';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

export const DELETE_WIDTH = 75;

interface Props {
  isOpen: boolean;
  /** False for hidden coins: they must be shown again before they can be deleted. */
  isEnabled: boolean;
  setIsOpen: (isOpen: boolean) => void;
  deleteLabel: string;
  onPressDelete: () => void;
  children: ReactNode;
}

/** A row that reveals a delete button when swiped with a finger or a mouse. */
export function SwipeItem({ isOpen, isEnabled, setIsOpen, deleteLabel, onPressDelete, children }: Props) {
  const styles = useStyles();
  /** Towards the start of the row, which makes room at its end. */
  const direction = isLaidOutRightToLeft() ? 1 : -1;
  const shift = useSharedValue(0);
  // Drags are measured from here: an open row rests at 75, so pulling it back by 30 gives 45.
  const rest = isOpen ? DELETE_WIDTH : 0;
  useEffect(() => {
    shift.value = withTiming(rest, APPEAR);
  }, [rest, shift]);

  const swipe = Gesture.Pan()
    .enabled(isEnabled)
    .activeOffsetX([-10, 10])
    .failOffsetY([-10, 10])
    .onStart(() => scheduleOnRN(ignoreNextPress))
    .onUpdate(event => {
      // Multiplying by `direction` makes a swipe towards the start positive in both layouts: left
      // to right, a translation of -40 gives 40. The clamp keeps the row from moving past the
      // button or away from its end.
      shift.value = Math.min(DELETE_WIDTH, Math.max(0, rest + event.translationX * direction));
    })
    .onEnd(event => {
      // A tenth of the velocity counts as extra distance, so a short flick opens too: 20 + 300 *
      // 0.1 = 50, which is above 37.5.
      const opens = shift.value + event.velocityX * direction * 0.1 > DELETE_WIDTH / 2;
      // The effect can't be relied on here: a drag that ends in the state it began in leaves
      // `rest` unchanged, and the row would stay where it was let go.
      shift.value = withTiming(opens ? DELETE_WIDTH : 0, APPEAR);
      scheduleOnRN(setIsOpen, opens);
    });
  const place = useAnimatedStyle(
    () => ({ transform: [{ translateX: shift.value * direction }] }),
    [shift, direction],
  );

  return (
    <View style={styles.row}>
      {isEnabled && (
        <Touchable
          aria-label={deleteLabel}
          aria-hidden={!isOpen}
          disabled={!isOpen}
          style={styles.delete}
          onPress={onPressDelete}
        >
          <Icon name="trash-2" size={24} color="white" />
        </Touchable>
      )}
      <GestureDetector gesture={swipe} touchAction="pan-y">
        <Animated.View style={[styles.content, place]}>{children}</Animated.View>
      </GestureDetector>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: { flex: 1, overflow: 'hidden' },
  delete: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    width: DELETE_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.error,
  },
  content: { flex: 1, backgroundColor: colors.background },
}));
