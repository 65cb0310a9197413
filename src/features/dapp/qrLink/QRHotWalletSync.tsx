/*
 * Shows the account's public key as a QR code, with the address at index 0 below it. `getAccount`
 * prepares both, and `QrPage` draws the code once the text has arrived. If that fails, an error
 * message takes the place of the description.
 */
import { View } from 'react-native';
import { decodeExtendedKey } from '@/coins/extendedKey';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { fingerprintOf } from './accountFingerprint';
import { encodeAccount } from './ethSignRequest';
import { generateAddressByIndex, requireEvmAccountKey } from './generateAddressByIndex';
import { QrPage } from './QrPage';

/**
 * Both values come from the same account, so the user can compare the address with the first one
 * that the other wallet lists after scanning. A difference would mean that it derives other
 * addresses.
 */
async function getAccount() {
  const key = requireEvmAccountKey('generateAddressByIndex');
  return {
    text: await encodeAccount({ ...decodeExtendedKey(key), fingerprint: fingerprintOf(key) }),
    address: generateAddressByIndex(0),
  };
}

/** Shows the card's account as a QR code, so that the other wallet can watch it. It can't spend anything. */
export function QRHotWalletSync() {
  const { t } = useTranslation();
  const { walletType } = useRouteParams('QR_HOT_WALLET_SYNC');
  // Until the answer arrives, `data` is undefined: the page keeps an empty square for the code and
  // leaves out the address.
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
