import { type PropsWithChildren, useEffect, useRef } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { useNewFeatureHintVisible } from '@/state/featureVersion';
import { flowActions } from '@/state/flow';
import { useUnmountEffect } from '@/utils/hooks/lifecycle';

/** The layout can still change, and the hint must point at the right place. */
const MEASURE_EVERY_MS = 500;

/** Reports the position of its child while a hint points at it. */
export function AssetChartHintLayoutDetector({ children }: PropsWithChildren) {
  const isDue = useNewFeatureHintVisible('Wallet_AssetChartHint');
  const dispatch = useDispatch();
  const view = useRef<View>(null);
  useEffect(() => {
    if (!isDue) return;
    const measure = () =>
      view.current?.measure((_x, _y, width, height, pageX, pageY) =>
        dispatch(flowActions.assetChartHintTargetLayoutChanged({ pageX, pageY, width, height })),
      );
    measure();
    const timer = setInterval(measure, MEASURE_EVERY_MS);
    return () => clearInterval(timer);
  }, [isDue, dispatch]);
  useUnmountEffect(() => dispatch(flowActions.assetChartHintTargetLayoutChanged(undefined)));
  return (
    <View ref={view} collapsable={false}>
      {children}
    </View>
  );
}
