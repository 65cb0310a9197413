import { useMemo } from 'react';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { tokenIcons } from './tokenIcons.table';
import { useIconUrls } from './useIconUrls';

/** Which picture of a coin is tried first: the one with the highest number. */
export enum WalletIconPriority {
  High = 100,
  LocalBase64 = 50,
  AssetsRepo = 30,
  /** For callers whose own picture comes after the repository's. */
  LowMedium = 20,
  StoreSource = 10,
}

export interface IconSource {
  uri: string;
  priority: WalletIconPriority;
}

/** A caller's picture; without a priority it comes first. */
export interface CallerIconSource {
  uri?: string;
  priority?: WalletIconPriority;
}

const NO_SOURCES: readonly IconSource[] = [];

/** The built-in picture of a token, as base64 of a PNG. */
export function getCoinIconBase64(coinType: CoinType): string | undefined {
  return Object.hasOwn(tokenIcons, coinType) ? tokenIcons[coinType] : undefined;
}

export function toPngUri(base64: string): string {
  return `data:image/png;base64,${base64}`;
}

/** The pictures of a coin in the order in which to try them. */
export function useWalletIconSources(
  coinType: CoinType,
  iconSource?: CallerIconSource,
): readonly IconSource[] {
  const { repositoryUrl, storedUrl } = useIconUrls(coinType);
  const { uri, priority = WalletIconPriority.High } = iconSource ?? {};

  return useMemo(() => {
    const builtIn = getCoinIconBase64(coinType);
    const mayBeToken = !coinType || isToken(coinType);
    const sources = [
      { uri, priority },
      { uri: builtIn && toPngUri(builtIn), priority: WalletIconPriority.LocalBase64 },
      { uri: repositoryUrl, priority: WalletIconPriority.AssetsRepo },
      { uri: mayBeToken ? storedUrl : undefined, priority: WalletIconPriority.StoreSource },
    ].filter((source): source is IconSource => !!source.uri);
    return sources.length ? sources.sort((a, b) => b.priority - a.priority) : NO_SOURCES;
  }, [coinType, uri, priority, repositoryUrl, storedUrl]);
}
