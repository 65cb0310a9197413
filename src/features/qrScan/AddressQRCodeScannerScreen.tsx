/*
 * Hands the first scanned code to the `onRead` route parameter and then goes back.
 * AddressUriParser reduces a link to the address for the given coin; if it finds none, the trimmed
 * text itself is passed, so the receiver has to check it.
 */
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { useGoBack, useRouteParams } from '@/features/navigation/hooks';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { AddressUriParser } from './addressUriParser';
import { QRCodeCamera } from './QRCodeCamera';

/** Scans an address and passes it to the previous screen. */
export function AddressQRCodeScannerScreen() {
  const { t } = useTranslation();
  const { coinType, onRead } = useRouteParams('ADDRESS_QRCODE_SCANNER');
  const goBack = useGoBack();
  // A ref changes at once, whereas state would keep its old value until the next render and let a
  // second code through.
  const isRead = useRef(false);
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t('scan_title')} onBackPressed={goBack} />
      <Text variant="support" color="text3" style={styles.hint}>
        {t('scan_des')}
      </Text>
      <QRCodeCamera
        onScanCompleted={text => {
          // The camera goes on scanning during the screen's closing animation.
          if (isRead.current) return;
          isRead.current = true;
          // The second argument is the whole text, untrimmed, because a link can hold more than
          // the address, such as a tag or a comment.
          onRead(AddressUriParser.parseAddress(coinType, text.trim()), text);
          goBack();
        }}
      />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  hint: { paddingHorizontal: edge.text, paddingVertical: space.s, textAlign: 'center' },
});
