import { useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PLACE_SIZE, subscribeToNewContent } from '@/ui/gestures/newContent';
import type { Place } from '@/ui/gestures/touchPlace';
import { leftToRight } from '@/ui/theme/leftToRight';
import { PressShield } from './PressShield';

/** Long enough for the second press of a slow finger, and for a page that slides in. */
const SHIELD_MS = 800;

/** Pages can be used at once. So only the place that was just pressed takes no presses when other content appears there. */
export function PlaceShield() {
  const [shield, setShield] = useState<Place & { number: number }>();
  useLayoutEffect(
    () => subscribeToNewContent(place => setShield(last => ({ ...place, number: (last?.number ?? 0) + 1 }))),
    [],
  );
  if (!shield) return null;
  const corner = { left: shield.x - PLACE_SIZE / 2, top: shield.y - PLACE_SIZE / 2 };
  return (
    <View style={[StyleSheet.absoluteFill, leftToRight]} pointerEvents="box-none">
      <PressShield key={shield.number} durationMs={SHIELD_MS} style={[styles.place, corner]} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', width: PLACE_SIZE, height: PLACE_SIZE } });
