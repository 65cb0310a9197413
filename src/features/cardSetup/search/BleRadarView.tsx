/*
 * Draws a disc in the centre of a box, with circles growing out from behind it. BleRadarView
 * mounts Ripples only while it isn't disabled, so disabling it also unmounts the hook that starts
 * new circles. Each circle brings its own shared values for scale and opacity, which
 * AnimatedRipple reads in its animated style, so the frames of the growth need no new render.
 * FlashingView carries the children and pulses at the same time.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/useTheme';
import { useFlashingAnimatedStyle } from './animatedStyles';
import { type Ripple, useCreateRippleUseCase } from './useCreateRippleUseCase';

const ACTIVE_COLOR = '#007AFF';

interface RadarProps extends PropsWithChildren {
  width?: number;
  height?: number;
  /** The diameter of the centre. */
  contentSize?: number;
  maxScale?: number;
  rippleInterval?: number;
  rippleDuration?: number;
  iconBackgroundColor?: string;
  disabledBackgroundColor?: string;
  disabled?: boolean;
}

export function BleRadarView({
  width = 200,
  height = 200,
  contentSize = 50,
  maxScale = 3,
  rippleInterval = 750,
  rippleDuration = 7500,
  iconBackgroundColor = ACTIVE_COLOR,
  disabledBackgroundColor = '#666666',
  disabled = false,
  children,
}: RadarProps) {
  // The circles' diameter at scale 1. With the defaults that's 200 - 50 = 150, and at maxScale 3 a
  // circle ends 450 wide, beyond the box, which doesn't clip it.
  const size = width - contentSize;
  return (
    <View style={[styles.radar, { width, height }]}>
      {!disabled && <Ripples size={size} {...{ maxScale, rippleDuration, rippleInterval }} />}
      <FlashingView
        size={contentSize}
        borderRadius={contentSize / 2}
        interval={rippleInterval}
        flashing={!disabled}
        backgroundColor={disabled ? disabledBackgroundColor : iconBackgroundColor}
      >
        {children}
      </FlashingView>
    </View>
  );
}

/**
 * A component of its own, because a hook can't be called under a condition but a component can be
 * left out.
 */
function Ripples({ size, ...rhythm }: { size: number } & Parameters<typeof useCreateRippleUseCase>[0]) {
  const { ripples } = useCreateRippleUseCase(rhythm);
  return ripples.map(ripple => (
    <AnimatedRipple key={ripple.id} size={size} radius={size / 2} item={ripple} />
  ));
}

/**
 * One component per circle, since useAnimatedStyle is a hook and the number of circles changes.
 */
export function AnimatedRipple({ size, radius, item }: { size: number; radius: number; item: Ripple }) {
  const { colors } = useTheme();
  const growth = useAnimatedStyle(
    () => ({ opacity: item.opacity.value, transform: [{ scale: item.scale.value }] }),
    [item],
  );
  return (
    <Animated.View
      style={[
        styles.floating,
        { width: size, height: size, borderRadius: radius, backgroundColor: colors.text4 },
        growth,
      ]}
    />
  );
}

interface FlashingProps extends PropsWithChildren {
  size: number;
  borderRadius: number;
  opacityMin?: number;
  opacityMax?: number;
  interval?: number;
  backgroundColor: string;
  flashing?: boolean;
}

export function FlashingView({
  size,
  borderRadius,
  opacityMin = 0.2,
  opacityMax = 1,
  interval = 1000,
  backgroundColor,
  flashing = false,
  children,
}: FlashingProps) {
  // Without flashing the hook holds opacityMax, so a disabled disc is fully opaque by default.
  const pulse = useFlashingAnimatedStyle({ flashingAnimation: flashing, opacityMin, opacityMax, interval });
  return (
    <Animated.View
      style={[styles.floating, { width: size, height: size, borderRadius, backgroundColor }, pulse]}
    >
      {children}
    </Animated.View>
  );
}

/**
 * Absolute children leave the layout, so the circles and the disc lie on top of each other,
 * centred by the radar's alignment.
 */
const styles = StyleSheet.create({
  radar: { alignItems: 'center', justifyContent: 'center' },
  floating: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
});
