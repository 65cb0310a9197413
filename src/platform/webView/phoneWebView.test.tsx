/*
 * Renders the phone's `WebView` around a mocked native view and plays the native side by hand. The
 * mock stores the props it gets, and the tests call the handlers among them as the system would.
 * What the component reports comes back through its callbacks, as recorded events, the latest
 * state and the controller.
 */
import { act, render } from '@testing-library/react';
import { type Ref, useEffect, useImperativeHandle } from 'react';
import type { WebViewProps } from 'react-native-webview';
import { expect, test, vi } from 'vitest';
import type { WebController, WebState } from './webView';

/** The native view of Android. */
const native = vi.hoisted(() => ({ props: {} as WebViewProps, views: 0, reload() {} }));

vi.mock('react-native-webview', () => ({
  WebView({ ref, ...props }: WebViewProps & { ref: Ref<object> }) {
    native.props = props;
    useImperativeHandle(ref, () => ({ reload: native.reload }));
    // Counts mounted views and not renders: only a changed `key` in the component raises it again.
    useEffect(() => {
      native.views += 1;
    }, []);
    return null;
  },
}));

// The phone's own part, and not that of browsers.
const { WebView } = await import('./index.js');

const SITE = 'https://shop.example/';
const NEXT = 'https://bank.example/';

function open() {
  const events: string[] = [];
  let state: WebState | undefined;
  let controller: WebController | undefined;
  render(
    <WebView
      url={SITE}
      onWebStateChange={next => {
        // Kept outside so that each recorded event shows the URL known at the moment of delivery.
        state = next;
      }}
      onMessage={(text, origin) => events.push(`${text} from ${origin} at ${state?.url}`)}
      webControllerRef={made => {
        controller = made;
      }}
    />,
  );
  // The key is random for each component, so it is read from the script that would be injected.
  const [, key] = /const key = "(\w+)"/.exec(native.props.injectedJavaScriptBeforeContentLoaded ?? '') ?? [];
  const tell = (name: 'onMessage' | 'onLoadStart' | 'onError', event: object) =>
    act(() => (native.props[name] as (event: object) => void)?.({ nativeEvent: event }));
  return { events, key, tell, controller };
}

test('a page’s first messages are delivered once its URL is known', async () => {
  const { events, key, tell } = open();
  // Android passes messages on at once, and its other events with the next frame.
  const url = new URL(NEXT).origin;
  // The key alone announces a new page and starts the wait of 100 ms. The two texts queue behind
  // it, and `onLoadStart` sets the URL meanwhile.
  tell('onMessage', { data: key, url });
  tell('onMessage', { data: `${key}connect`, url });
  tell('onMessage', { data: `${key}sign`, url });
  tell('onLoadStart', { url: NEXT, title: '', loading: true, canGoBack: false, canGoForward: false });
  await vi.waitFor(() =>
    expect(events).toEqual([`connect from ${url} at ${NEXT}`, `sign from ${url} at ${NEXT}`]),
  );
});

test('retrying a failed page creates a new web view, because Android ignores an unchanged URL', () => {
  const { tell, controller } = open();
  // This only notes the requested URL. `source` is still the first site, so the last expectation
  // shows that `refresh` has changed it.
  native.props.onShouldStartLoadWithRequest?.({ url: NEXT, isTopFrame: true } as never);
  tell('onError', { code: -2, description: 'net::ERR_NAME_NOT_RESOLVED', url: NEXT });
  // Copies the number before the retry.
  const { views } = native;
  act(() => controller?.refresh());
  expect(native.views).toBe(views + 1);
  expect(native.props.source).toEqual({ uri: NEXT });
});
