import { useMemo } from 'react';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { tokenIcons } from './tokenIcons.table';
import { useIconUrls } from './useIconUrls';

/** The priorities of a coin's icons. The highest one is tried first. */
export enum WalletIconPriority {
  High = 100,
  LocalBase64 = 50,
  AssetsRepo = 30,
  /** For callers whose icon should only be used if ours is missing. */
  LowMedium = 20,
  StoreSource = 10,
}

export interface IconSource {
  uri: string;
  priority: WalletIconPriority;
}

/** An icon from the caller. Without a priority, it is tried first. */
export interface CallerIconSource {
  uri?: string;
  priority?: WalletIconPriority;
}

const NO_SOURCES: readonly IconSource[] = [];

/** A token's built-in icon, as a base64 PNG. */
export function getCoinIconBase64(coinType: CoinType): string | undefined {
  return Object.hasOwn(tokenIcons, coinType) ? tokenIcons[coinType] : undefined;
}

export function toPngUri(base64: string): string {
  return `data:image/png;base64,${base64}`;
}

/** A coin's icons in the order in which they are tried. */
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
