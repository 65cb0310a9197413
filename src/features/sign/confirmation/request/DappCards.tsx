import { View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { RemoteSvg } from './RemoteSvg';
import { isSafeImageUrl } from './remoteImage';
import type { UiDappRiskInfo } from './requestTexts';

/** How much of a long domain shows. Its end says whose it is. */
const DOMAIN_ENDS = [12, 22] as const;

/** One line: which site asks, and whether it was reported. */
export function DappRiskInfoCard({ dappInfo }: { dappInfo: UiDappRiskInfo }) {
  const styles = useStyles();
  const { dappDomain, dappIconUrl, dangerous, dangerousText } = dappInfo;
  if (!dappDomain) return null;
  return (
    <View style={[styles.row, dangerous && styles.dangerous]}>
      {dangerous && <Icon name="triangle-alert" size={20} color="error" />}
      <SmallDappIcon url={dappIconUrl} />
      <Text variant="supportStrong" style={styles.domain}>
        {shortenAddress(dappDomain, ...DOMAIN_ENDS)}
      </Text>
      {dangerous && (
        <Text variant="supportStrong" color="error" numberOfLines={1}>
          {dangerousText}
        </Text>
      )}
    </View>
  );
}

const SMALL = 20;

function SmallDappIcon({ url }: { url?: string | null }) {
  const styles = useStyles();
  if (!isSafeImageUrl(url)) return null;
  if (url.endsWith('.svg')) return <RemoteSvg uri={url} size={SMALL} />;
  return <CachedImage source={{ uri: url }} style={styles.smallIcon} />;
}

/** Who wants a message signed. */
export function DappInfoCard({ dappInfo }: { dappInfo?: UiDappRiskInfo }) {
  const styles = useStyles();
  if (!dappInfo) return null;
  const { dappIconUrl, dappName, dappDomain } = dappInfo;
  return (
    <View style={styles.card}>
      <CachedImage
        source={{ uri: isSafeImageUrl(dappIconUrl) ? dappIconUrl : undefined }}
        style={styles.largeIcon}
        containerStyle={styles.iconPlace}
        defaultImageComponent={<Icon name="globe" color="text3" />}
      />
      <Text variant="heading" style={styles.centred}>
        {dappName}
      </Text>
      <Text variant="support" color="text3" style={styles.centred}>
        {dappDomain}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 44,
    paddingHorizontal: space.m,
    borderRadius: corner.input,
    backgroundColor: colors.statusBarBgNormal,
  },
  dangerous: { backgroundColor: colors.statusBarBgError },
  domain: { flexShrink: 1, flexGrow: 1 },
  smallIcon: { width: SMALL, height: SMALL, borderRadius: SMALL / 2 },
  card: { alignItems: 'center', gap: space.xxs },
  iconPlace: {
    marginBottom: space.xs,
    borderRadius: corner.input,
    overflow: 'hidden',
    backgroundColor: colors.surface2Legacy,
  },
  largeIcon: { width: 52, height: 52 },
  centred: { textAlign: 'center' },
}));
