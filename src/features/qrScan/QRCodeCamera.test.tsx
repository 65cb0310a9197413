/*
 * Tests the phone's scanner without a device: the mocked camera view stores its props, and the
 * tests call the callbacks in them as the native view would. The `camera` object is shared by the
 * mocks and both tests, so a changed `isInSight` counts only from the next render.
 */
import { act, screen } from '@testing-library/react';
import type { CameraViewProps } from 'expo-camera';
import { expect, test, vi } from 'vitest';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';

/** The native view, which reports codes and failures. */
const camera = vi.hoisted(() => ({ props: {} as CameraViewProps, isInSight: true }));

vi.mock('expo-camera', () => ({
  useCameraPermissions: () => [{ granted: true }, () => {}],
  CameraView(props: CameraViewProps) {
    camera.props = props;
    return <i title="camera" />;
  },
}));
vi.mock('@/ui/hooks/screenFocus', () => ({ useIsScreenFocusedAndAppActive: () => camera.isInSight }));

// The phone's own part, and not that of browsers.
const { QRCodeCamera } = await import('./QRCodeCamera.js');

test('a code’s whole text is read, and a code without text is ignored', () => {
  const onScanCompleted = vi.fn();
  renderOnPhone(<QRCodeCamera onScanCompleted={onScanCompleted} />);
  // `raw` wins over `data`, "null" counts as no text in either, and `data` is used if `raw` is
  // missing. Four codes therefore give three calls.
  const codes = [
    { data: 'null', raw: 'null' },
    { data: 'null', raw: 'bitcoin:bc1q' },
    { data: 'shop.example', raw: 'https://shop.example/pay' },
    { data: 'from an iPhone' },
  ];
  for (const code of codes) camera.props.onBarcodeScanned?.(code as never);
  expect(onScanCompleted.mock.calls.flat()).toEqual([
    'bitcoin:bc1q',
    'https://shop.example/pay',
    'from an iPhone',
  ]);
});

test('a camera in use by another application is tried again, and a working one is kept', () => {
  // Creates a new element each time, as React skips the render when it gets the same element
  // again.
  const page = () => <QRCodeCamera onScanCompleted={() => {}} />;
  const { rerender } = renderOnPhone(page());
  const fail = (message: string) => act(() => camera.props.onMountError?.({ message }));
  fail('Camera session was reset');
  expect(screen.queryByTitle('camera')).toBeTruthy();
  fail('Camera could not be started');
  expect(screen.queryByText('No camera device found')).toBeTruthy();
  // Leaving the screen clears the failure, and coming back mounts the camera again.
  for (const isInSight of [false, true]) {
    camera.isInSight = isInSight;
    rerender(page());
  }
  expect(screen.queryByTitle('camera')).toBeTruthy();
});
