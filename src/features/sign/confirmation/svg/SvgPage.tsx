/*
 * Draws HTML in a web view that refuses to navigate: the whitelist lets every address through to
 * the callback, which accepts just the blank page and inline HTML, instead of handing others to
 * the system.
 */
import { WebView } from 'react-native-webview';

interface Props {
  html: string;
  width: number;
  height: number;
}

/** A page without scripts, file access, storage and links. */
export const SvgPage = ({ html, width, height }: Props) => (
  <WebView
    source={{ html }}
    style={{ width, height, backgroundColor: 'transparent' }}
    javaScriptEnabled={false}
    domStorageEnabled={false}
    allowFileAccess={false}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={({ url }) => url === 'about:blank' || url.startsWith('data:text/html')}
    scalesPageToFit
    scrollEnabled={false}
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
  />
);
