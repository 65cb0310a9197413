/*
 * Picks the picture for an asset. Coins and tokens go to the wallet icon, which prefers a bundled
 * image and takes a remote one only for tokens without it. NFTs use their own image, or a
 * placeholder if there is none to show.
 */
import { View } from 'react-native';
import { TokenType } from '@/chains/wallet/assetChange';
import { isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinIconBase64 } from '@/ui/coinIcon/iconSources';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { corner } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { SvgXmlImage } from '../svg/SvgXmlImage';

/**
 * The full width of the icon, ring included.
 */
const DEFAULT_SIZE = 36;
/** The width of the ring around a coin. */
const RING = 6;

interface Props {
  tokenType: TokenType;
  coinType?: CoinType;
  iconUrl?: string;
  iconSize?: number;
}

export function UserAssetIcon({ tokenType, coinType, iconUrl, iconSize = DEFAULT_SIZE }: Props) {
  const styles = useStyles();
  // A URL that the check rejects is treated as missing, so both branches below fall back to their
  // substitutes and never load it.
  const picture = isSafeImageUrl(iconUrl) ? iconUrl : undefined;
  // The ring is drawn around the coin, so its width is taken off first: 36 − 6 leaves 30 for the
  // coin. NFT images have no ring and use the full size.
  if (tokenType !== TokenType.NFT) {
    return <CoinIcon coinType={coinType ?? ''} iconUrl={picture} size={iconSize - RING} />;
  }
  if (picture) return <RemoteIcon url={picture} size={iconSize} />;
  return (
    <View style={styles.nft}>
      <Icon name="image" size={20} color="text3" />
    </View>
  );
}

function CoinIcon({ coinType, iconUrl, size }: { coinType: CoinType; iconUrl?: string; size: number }) {
  const style = { marginEnd: 0 };
  // Comes before the remote image, so a URL supplied with a request can't replace the icon of a
  // coin or of a token that has a bundled one.
  if (!isToken(coinType) || getCoinIconBase64(coinType))
    return <WalletIcon coinType={coinType} size={size} style={style} />;
  if (iconUrl)
    return <WalletIcon coinType={coinType} size={size} style={style} bigIconSource={{ uri: iconUrl }} />;
  return <WalletIcon coinType={coinType} size={DEFAULT_SIZE - RING} style={style} />;
}

/** The image of an NFT. Many are SVGs inside a data URI. */
function RemoteIcon({ url, size }: { url: string; size: number }) {
  // SVG markup needs its own renderer. The media type is looked for in the URL text, which a data
  // URI such as data:image/svg+xml contains.
  if (url.includes('svg+xml')) return <SvgXmlImage source={{ uri: url }} width={size} height={size} />;
  return (
    <CachedImage source={{ uri: url }} style={{ width: size, height: size, borderRadius: corner.tick }} />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  nft: {
    width: DEFAULT_SIZE,
    height: DEFAULT_SIZE,
    borderRadius: corner.tick,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface3,
  },
}));
