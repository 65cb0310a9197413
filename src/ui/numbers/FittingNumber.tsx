import { type ReactNode, useRef, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';

/** Wide enough for any number. Without it, the measured number would already be cut off. */
const UNBOUNDED = 2000;
const GAP = 6;

interface Props {
  /** A text, or a row of texts on one line. */
  children: ReactNode;
  /** Shown after the number if there is enough space. */
  addition?: ReactNode;
  /** Should use all available width and the height of the line, so that nothing below moves. */
  style?: StyleProp<ViewStyle>;
}

/** Never cuts off digits: first hides `addition`, and then reduces the font size. */
export function FittingNumber({ children, addition, style }: Props) {
  const measured = useRef({ room: 0, number: 0, addition: 0 });
  const [fit, setFit] = useState({ scale: 1, hasRoom: true });
  const measure = (part: keyof typeof measured.current) => (event: LayoutChangeEvent) => {
    measured.current[part] = event.nativeEvent.layout.width;
    const { room, number, addition: more } = measured.current;
    if (!room || !number) return;
    const scale = Math.min(1, room / number);
    const hasRoom = number + GAP + more <= room;
    // Several parts can change before the next drawing, so `fit` may be out of date here.
    setFit(last => (scale === last.scale && hasRoom === last.hasRoom ? last : { scale, hasRoom }));
  };
  return (
    <View style={[styles.place, style]} onLayout={measure('room')}>
      <View
        collapsable={false}
        style={[
          styles.unbounded,
          fit.scale < 1 && {
            transform: [{ scale: fit.scale }],
            transformOrigin: isLaidOutRightToLeft() ? 'right' : 'left',
          },
        ]}
      >
        <View onLayout={measure('number')}>{children}</View>
        {addition && (
          <View
            collapsable={false}
            onLayout={measure('addition')}
            aria-hidden={!fit.hasRoom}
            style={!fit.hasRoom && styles.hidden}
          >
            {addition}
          </View>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden' },
  unbounded: { width: UNBOUNDED, flexDirection: 'row', alignItems: 'center', gap: GAP },
  hidden: { opacity: 0 },
});
