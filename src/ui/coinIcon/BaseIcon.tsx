/*
 * Shows a coin's picture by trying a list of sources in order. A load error is recorded under the
 * source's URI, which causes a new render that moves on to the next source. When the list is empty
 * or used up, the built-in icon stays.
 */
import { useState } from 'react';
import type { ImageStyle, StyleProp, ViewStyle } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { CachedImage } from '@/ui/image/CachedImage';
import { DefaultCoinIcon } from './DefaultCoinIcon';
import { type CallerIconSource, type IconSource, useWalletIconSources } from './iconSources';

interface Props {
  coinType?: CoinType;
  size: number;
  style?: StyleProp<ImageStyle>;
  iconSource?: CallerIconSource;
}

interface Failures {
  sources: readonly IconSource[];
  errors: ReadonlyMap<string, Error>;
}

const NO_ERRORS: ReadonlyMap<string, Error> = new Map();

/** The first icon of a coin that loads. Until then, its built-in one. */
export function BaseIcon({ coinType = '', size, style, iconSource }: Props) {
  // Has to be the same array while nothing changes: a new one on every render would drop the
  // recorded errors and try the failed source again.
  const sources = useWalletIconSources(coinType, iconSource);
  const [failures, setFailures] = useState<Failures>({ sources, errors: NO_ERRORS });
  // With new sources, try all of them again.
  const errors = failures.sources === sources ? failures.errors : NO_ERRORS;
  const source = sources.find(({ uri }) => !errors.has(uri));
  if (!source) {
    return <DefaultCoinIcon coinType={coinType} size={size} style={style as StyleProp<ViewStyle>} />;
  }
  // Errors go into a copy, since the current map may be the shared NO_ERRORS, which has to stay
  // empty.
  return (
    <CachedImage
      source={source}
      style={[{ width: size, height: size }, style]}
      defaultImageComponent={<DefaultCoinIcon coinType={coinType} size={size} />}
      onError={error => setFailures({ sources, errors: new Map(errors).set(source.uri, error) })}
    />
  );
}
