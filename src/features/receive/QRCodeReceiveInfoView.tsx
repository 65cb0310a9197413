import { useWindowDimensions } from 'react-native';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useSupportedAddCustomTokenNetworks } from '@/features/addCoins/customToken/useSupportedAddCustomTokenNetworks';
import { TokenHint } from '@/features/addCoins/TokenHint';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { WarningCard } from '@/ui/status/WarningCard';
import { OlderAddressHint } from './OlderAddressHint';
import { QrCode } from './QrCode';

/** The height of everything except the code, and of a notice above it. */
const REST = 384;
const NOTICE = 68;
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
  const { height } = useWindowDimensions();
  const room = height - REST - (isBelowNotice ? NOTICE : 0);
  const size = Math.min(LARGEST, Math.max(SMALLEST, room));
  return (
    <>
      <QrCode text={address} size={size} label={t('receive_label_code')} />
      <WholeAddress text={address} variant="body" isCentred />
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
