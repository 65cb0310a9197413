import { Image as ExpoImage, type ImageContentFit } from 'expo-image';
import { type ReactElement, useState } from 'react';
import {
  Image,
  type ImageResizeMode,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { toBase64Uri } from '@/utils/dataUri';

interface Props {
  source?: { uri?: string };
  style?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  resizeMode?: ImageResizeMode;
  /** Shown while the image is loading and if it fails. */
  defaultSource?: number | ImageURISource;
  defaultImageComponent?: ReactElement;
  onError?: (error: Error) => void;
}

const CONTENT_FIT: Record<ImageResizeMode, ImageContentFit> = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'none',
  repeat: 'cover',
  none: 'none',
};

/**
 * An image from the network, cached on disk, with a placeholder until it has loaded. Also shows SVGs: react-native-svg is
 * only for our own, because a single invalid path in one crashes the app. Screen readers skip it: the text beside it says
 * what it shows.
 */
export function CachedImage({
  source,
  style,
  containerStyle,
  resizeMode = 'cover',
  defaultSource,
  defaultImageComponent,
  onError,
}: Props) {
  const uri = source?.uri;
  const [loadedUri, setLoadedUri] = useState<string>();

  if (uri?.startsWith('file:')) {
    return (
      <Image
        source={{ uri }}
        style={style}
        resizeMode={resizeMode}
        defaultSource={defaultSource}
        onError={() => onError?.(new Error('CachedImage Image throws an error.'))}
      />
    );
  }

  const underneath = defaultImageComponent ? (
    <View style={[StyleSheet.absoluteFill, styles.centred]}>{defaultImageComponent}</View>
  ) : (
    defaultSource && (
      <Image source={defaultSource} style={[StyleSheet.absoluteFill, style]} resizeMode={resizeMode} />
    )
  );
  return (
    <View style={containerStyle} aria-hidden>
      {loadedUri !== uri || !uri ? underneath : null}
      <ExpoImage
        // If a row is reused for another coin whose image fails, the old image would stay.
        key={uri}
        source={uri ? { uri: toBase64Uri(uri) } : undefined}
        style={style}
        contentFit={CONTENT_FIT[resizeMode]}
        cachePolicy="disk"
        onLoad={() => setLoadedUri(uri)}
        onError={() => {
          setLoadedUri(undefined);
          onError?.(new Error('CachedImage ExpoImage throws an error.'));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ centred: { alignItems: 'center', justifyContent: 'center' } });
