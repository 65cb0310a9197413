import { ripemd160 } from '@noble/hashes/legacy.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { hexToBytes } from '@noble/hashes/utils.js';
import { View } from 'react-native';
import { decodeExtendedKey } from '@/coins/extendedKey';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useAnswer } from '@/utils/hooks/useTask';
import { encodeAccount } from './ethSignRequest';
import { generateAddressByIndex, requireEvmAccountKey } from './generateAddressByIndex';
import { QrPage } from './QrPage';

/** The master fingerprint identifies the account. Cards don't give it out, so the account's own stands in. */
const fingerprintOf = (publicKey: string): number =>
  new DataView(ripemd160(sha256(hexToBytes(publicKey))).buffer).getUint32(0);

async function getAccount() {
  const { publicKey, chainCode } = decodeExtendedKey(requireEvmAccountKey('generateAddressByIndex'));
  return {
    text: await encodeAccount({ publicKey, chainCode, fingerprint: fingerprintOf(publicKey) }),
    address: generateAddressByIndex(0),
  };
}

/** Lets the other wallet watch the card's account. The code can spend nothing. */
export function QRHotWalletSync() {
  const { t } = useTranslation();
  const { walletType } = useRouteParams('QR_HOT_WALLET_SYNC');
  const { data, error } = useAnswer(getAccount, []);
  return (
    <QrPage
      title={t('qrLink_title_sync')}
      description={error ? t('qrLink_error_noAccount') : t('qrLink_des_syncCode', { wallet: walletType })}
      text={data?.text}
      onPressDone={useGoBack()}
    >
      {data && (
        <View style={{ alignItems: 'center', gap: space.xxs }}>
          <Text variant="support" color="text3">
            {t('qrLink_label_first')}
          </Text>
          <WholeAddress text={data.address} isCentred />
        </View>
      )}
    </QrPage>
  );
}
