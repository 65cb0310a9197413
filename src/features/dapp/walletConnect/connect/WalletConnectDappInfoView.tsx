/*
 * Shows who asks for the connection and warns if the dApp looks dangerous. The verdict combines a
 * flag in the session state with a phishing check of the dApp's address. It is a hook of its own
 * so that the screen around this card can style its connect button by the same verdict.
 */
import { View } from 'react-native';
import { mapDappInfo, type PeerMeta } from '@/chains/ethereum/dappRequests';
import { DappInfoCard } from '@/features/sign/confirmation/request/DappCards';
import { useIsPhishing } from '@/features/sign/confirmation/risk/useDetectWebsiteRiskUseCase';
import { useWalletConnectDAppSession } from '@/state/walletConnect';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** Whether the dApp fakes its address or is known for phishing. */
export function useIsDappDangerous({ url }: PeerMeta): boolean {
  const { isDangerous } = useWalletConnectDAppSession();
  // Only the mapped address is needed, so the name is left blank.
  const webUrl = mapDappInfo({ name: '', url }).dappUrl;
  const isPhishing = useIsPhishing({ webUrl }, webUrl);
  // One of the two signs is enough. The flag may be unset, and `!!` then makes it false.
  return !!isDangerous || isPhishing;
}

interface Props {
  dappInfo: PeerMeta;
  /** Also shows the text of the connection request. */
  showRequest: boolean;
}

export function WalletConnectDappInfoView({ dappInfo, showRequest }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { isClaimed } = useWalletConnectDAppSession();
  const dangerous = useIsDappDangerous(dappInfo);
  // Stays undefined for a dApp without a warning, so the card gets a text only together with
  // `dangerous`.
  const dangerousText = dangerous ? t('tx_security_phishing_website') : undefined;
  return (
    <View style={styles.box}>
      <DappInfoCard dappInfo={{ ...mapDappInfo(dappInfo), isClaimed, dangerous, dangerousText }} />
      {showRequest && (
        <Text color="text2" style={styles.request}>
          {t('WC2_0_des_request')}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  box: { padding: space.xs, borderRadius: corner.card, backgroundColor: colors.surface },
  request: { paddingHorizontal: space.xs, paddingTop: space.s, paddingBottom: space.xs },
}));
