/*
 * Opens the test pages from the build settings in a web view inside a modal. The screen and the
 * modal share a ref: TestingWeb2ViewModal puts its opening function there, and the buttons call it
 * with their URL. The state of the modal thus stays in the modal, and opening it doesn't render
 * the list again.
 */
import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Config } from '@/platform/config/config';
import ModalView from '@/ui/modal/ModalView';
import { SheetPanel } from '@/ui/modal/SheetPanel';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Web2View } from '@/ui/webPage/Web2View';
import { maskUrlsDeep } from '@/utils/maskUrl';
import { ScrollableBackgroundSafeAreaView, StyledButton } from '../kit';

type ShowPage = (url: string) => void;

/**
 * Starts as a function that does nothing, so a call before the modal has registered its own is
 * harmless.
 */
export const useShowTestingWebViewRef = () => useRef<ShowPage>(() => {});

/**
 * The first part of the host name, so a host a.b.c gives 'a'. Text that isn't an absolute URL
 * makes the URL constructor throw.
 */
const siteOf = (url: string): string => new URL(url).hostname.split('.')[0] ?? url;

/** In the order of the URLs in the build settings. */
const LABELS: ((url: string) => string)[] = [
  () => 'Bridge KYC Testing Camera',
  url => `${siteOf(url)} Testing Camera`,
  url => `${siteOf(url)} Testing Upload File`,
  url => `${siteOf(url)} Testing Upload File`,
];

/** Tests whether web pages can use the camera and select files. */
export function TestWebViewScreen() {
  const showRef = useShowTestingWebViewRef();
  const showToast = useShowToast();
  const urls = Config.getWebViewTestPages();
  return (
    <ScrollableBackgroundSafeAreaView title="TestWebViewScreen">
      {urls.map((url, index) => {
        // Labels are matched by position, so reordering the URLs in the settings mislabels the
        // buttons. A fifth URL has no entry in LABELS and shows just its site name.
        const label = `Web2View: ${LABELS[index]?.(url) ?? siteOf(url)}`;
        return (
          <StyledButton
            key={url}
            title={label}
            onPress={() => {
              showRef.current(url);
              showToast(label);
            }}
          />
        );
      })}
      <TestingWeb2ViewModal showRef={showRef} />
    </ScrollableBackgroundSafeAreaView>
  );
}

function TestingWeb2ViewModal({ showRef }: { showRef: RefObject<ShowPage> }) {
  const [visible, setVisible] = useState(false);
  // Kept when the modal closes, as close changes only the visibility. It is also the key of the
  // web view, so another URL creates a fresh view instead of navigating the old one.
  const [url, setUrl] = useState<string>();
  const height = useModalViewHeight({ figmaModalHeight: 806 });
  // A layout effect runs before the screen is painted, so the ref is filled before a button can be
  // pressed.
  useLayoutEffect(() => {
    showRef.current = next => {
      setUrl(next);
      setVisible(true);
    };
  }, [showRef]);
  const close = () => setVisible(false);
  return (
    <ModalView label="Testing WebView" visible={visible} onBackdropPress={close}>
      <SheetPanel title="Testing WebView" onClose={close}>
        <View style={{ height }}>
          <Web2View
            key={url}
            source={url ? { uri: url } : undefined}
            onMessage={message =>
              console.log(
                'Web2ViewModal >> onMessage messageJsonString=',
                JSON.stringify(maskUrlsDeep(message)),
              )
            }
          />
        </View>
      </SheetPanel>
    </ModalView>
  );
}
