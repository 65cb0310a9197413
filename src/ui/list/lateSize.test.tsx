/*
 * Checks that a size report arriving after its row has gone doesn't make the list throw. `Row`
 * catches the `onLayout` handlers that the list passes to its cells, and the test calls one of
 * them late.
 */
import type { FlashList as FlashListType } from '@shopify/flash-list';
import { render } from '@testing-library/react';
import * as reactNative from 'react-native';
import { type LayoutChangeEvent, Text, View, type ViewProps } from 'react-native';
import { expect, test } from 'vitest';
import { loadPhonePackage } from '../../../tools/testing/phonePackage';

/** What the package is built to, which phones run and `patches/` changes. Other tests take its sources. */
const { FlashList } = loadPhonePackage('@shopify/flash-list', reactNative) as {
  FlashList: typeof FlashListType;
};

const reports = new Map<number, ViewProps['onLayout']>();

/**
 * `onLayout` is held back from the `View`, so that sizes are reported only when the test does it.
 */
function Row({ index, onLayout, ...props }: ViewProps & { index: number }) {
  reports.set(index, onLayout);
  return <View {...props} />;
}

test('a row that a list no longer has can still report its size', () => {
  const list = (count: number) => (
    <FlashList
      data={Array.from({ length: count }, (_, id) => id)}
      renderItem={({ item }) => <Text>{item}</Text>}
      CellRendererComponent={Row}
    />
  );
  const { rerender } = render(list(3));
  // Taken while the list has three rows; after the change to one, index 2 is gone.
  const report = reports.get(2);
  expect(report).toBeTruthy();
  rerender(list(1));
  const layout = { x: 0, y: 0, width: 320, height: 68 };
  report?.({ nativeEvent: { layout } } as LayoutChangeEvent);
});
