import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useSupportedAddCustomTokenNetworks } from '@/features/addCoins/customToken/useSupportedAddCustomTokenNetworks';
import { TokenHint } from '@/features/addCoins/TokenHint';
import { useIsNeedMemoOrTag } from '@/features/recipient/memo/memoCoins';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { OlderAddressHint } from './OlderAddressHint';
import { QrCode } from './QrCode';

/** The height of everything except the code, of a notice above it, and of the line below the address. */
const REST = 384;
const NOTICE = 68;
const NO_MEMO = 26;
const [SMALLEST, LARGEST] = [112, 272];

interface Props {
  address: string;
  coinType: CoinType;
  symbol: string;
  chainName: string;
  isBelowNotice: boolean;
}

/** The address as a QR code and as text. */
export function QRCodeReceiveInfoView({ address, coinType, symbol, chainName, isBelowNotice }: Props) {
  const { t } = useTranslation();
  // Exchanges send USDT over Polkadot, too. Terra Classic has no search for its stable coins.
  const networks = useSupportedAddCustomTokenNetworks();
  const holdsTokens = isToken(coinType) || coinType === CoinType.LUNC || networks.includes(coinType);
  // Exchanges ask for one.
  const hasMemo = useIsNeedMemoOrTag(coinType);
  const { height } = useWindowDimensions();
  const room = height - REST - (isBelowNotice ? NOTICE : 0) - (hasMemo ? NO_MEMO : 0);
  const size = Math.min(LARGEST, Math.max(SMALLEST, room));
  return (
    <>
      <QrCode text={address} size={size} label={t('receive_label_code')} />
      <View style={styles.address}>
        <WholeAddress text={address} variant="body" isCentred />
        {hasMemo && (
          <Text variant="support" color="text2" style={styles.centred}>
            {t('receive_des_noMemo')}
          </Text>
        )}
      </View>
      <WarningCard
        text={t(holdsTokens ? 'receive_des_onlyThisNetwork' : 'receive_des_onlyThisCoin', {
          symbol,
          network: chainName,
        })}
      />
      {coinType === CoinType.BTC86 ? <OlderAddressHint /> : <TokenHint coinType={coinType} />}
    </>
  );
}

const styles = StyleSheet.create({
  address: { gap: space.xs },
  centred: { textAlign: 'center' },
});
