import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { UiDappRiskInfo } from './requestTexts';

/** How many characters of a long domain are shown at each end. The last ones identify its owner. */
const DOMAIN_ENDS = [14, 26] as const;

/** An app can call itself "bank.example". In bold, above where it really is, that would pass for its address. */
const isSiteName = (name: string) => /[\p{L}\p{N}][.。]\p{L}/u.test(name.normalize('NFKC'));

/** "bank.example-accounts.com" in two lines would begin with another site. */
const keepWhole = (domain: string) => domain.replaceAll('-', '-\u2060');

const ICON = 40;

/** The app that sent the request, and a warning if its site was reported. */
export function DappInfoCard({ dappInfo }: { dappInfo?: UiDappRiskInfo }) {
  const styles = useStyles();
  const { t } = useTranslation();
  if (!dappInfo) return null;
  const { dappName, dappDomain, dappIconUrl, isClaimed, dangerous, dangerousText } = dappInfo;
  const name = (isClaimed || dappDomain) && isSiteName(dappName) ? '' : dappName;
  const title = name || (isClaimed ? '' : dappDomain);
  const site = keepWhole(shortenAddress(dappDomain, ...DOMAIN_ENDS));
  return (
    <View style={[styles.card, dangerous && styles.dangerous]}>
      <DappIcon url={dappIconUrl} />
      <View style={styles.texts}>
        {!!title && (
          <Text variant="bodyStrong" numberOfLines={1}>
            {title}
          </Text>
        )}
        {/* On narrow phones it wraps: cut off, it would lose its end, which matters most. */}
        <Text variant="support" color="text3">
          {site && isClaimed ? t('tx_con_claimedSite', { site }) : site || t('tx_con_unknownSite')}
        </Text>
        {dangerous && (
          <Text variant="supportStrong" color="error">
            {dangerousText}
          </Text>
        )}
      </View>
      {dangerous && <Icon name="triangle-alert" size={20} color="error" />}
    </View>
  );
}

function DappIcon({ url }: { url?: string | null }) {
  const styles = useStyles();
  return (
    <CachedImage
      source={{ uri: isSafeImageUrl(url) ? url : undefined }}
      style={styles.icon}
      containerStyle={styles.iconPlace}
      defaultImageComponent={<Icon name="globe" color="text3" />}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface2Legacy,
  },
  dangerous: { backgroundColor: colors.statusBarBgError },
  texts: { flex: 1 },
  icon: { width: ICON, height: ICON },
  iconPlace: { borderRadius: corner.input, overflow: 'hidden', backgroundColor: colors.surface3 },
}));
