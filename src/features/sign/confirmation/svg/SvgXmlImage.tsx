/*
 * Turns an address into SVG text and draws it within an HTML page of the given size. Data URIs are
 * read at once and scaled to the box, other addresses are fetched, and nothing is drawn while the
 * text is empty.
 */
import { useEffect, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { SvgPage } from './SvgPage';
import { addSvgScaleAttribute, getHTML, getSvgContentFromUri } from './svgText';

interface Props {
  source: { uri?: string };
  width: number;
  height: number;
  onLoadStart?: () => void;
  onLoadEnd?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows an untrusted SVG in isolation. */
export function SvgXmlImage({ source: { uri }, width, height, onLoadStart, onLoadEnd, style }: Props) {
  const [svg, setSvg] = useState('');
  // Read through a ref, so that a new size or callback doesn't load the picture again.
  const latest = useLatestRef({ width, height, onLoadStart, onLoadEnd });

  useEffect(() => {
    if (!uri) return;
    latest.current.onLoadStart?.();
    if (uri.startsWith('data:image/svg')) {
      try {
        setSvg(addSvgScaleAttribute(getSvgContentFromUri(uri), latest.current.width, latest.current.height));
      } catch (error) {
        console.log('got error', error);
        // Removes the picture of an earlier address. `onLoadEnd` still follows, so a loading
        // indicator ends after a failure too.
        setSvg('');
      }
      latest.current.onLoadEnd?.();
      return;
    }
    const request = new AbortController();
    fetch(uri, { signal: request.signal })
      .then(async response => setSvg(await response.text()))
      .catch(error => console.log('got error', error))
      .finally(() => {
        // An aborted request belongs to an old address or an unmounted view, and must not report
        // the end of a newer loading.
        if (!request.signal.aborted) latest.current.onLoadEnd?.();
      });
    return () => request.abort();
  }, [uri, latest]);

  return (
    <View style={[{ width, height }, style]} pointerEvents="none" renderToHardwareTextureAndroid>
      {!!svg && <SvgPage html={getHTML(svg, width, height)} width={width} height={height} />}
    </View>
  );
}
