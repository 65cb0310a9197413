/*
 * Offers the two halves of linking another wallet by QR codes: showing this card's account to it,
 * and scanning a request from it. The wallet's name arrives as the route parameter `walletType`,
 * fills the texts and travels on with each navigation, so the next screen needs no shared state
 * for it. For a card in the M flow both choices are disabled together and a warning appears above
 * them. Each press is tracked before the next screen opens.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useQDFlowType } from '@/state/currentCard';
import { ChoiceCard } from '@/ui/button/ChoiceCard';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { QDFlowType } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { trackMenuScanEvent, trackMenuSyncEvent, useTrackMenuViewEventEffect } from './tracking';

/** Connects another wallet by QR codes. The card signs its requests. */
export function QRHotWalletMain() {
  const { t } = useTranslation();
  // One value has three uses here: it is the title, the name inserted in the translated texts and
  // the argument of the tracking calls.
  const { walletType } = useRouteParams('QR_HOT_WALLET_MAIN');
  const navigation = useRootNavigation();
  // The help button opens the modal through this ref, so `CommonModal` at the end of the page has
  // to stay mounted with the same ref. Without it the optional call does nothing, and the button
  // seems dead.
  const helpRef = useCommonModalRef();
  // M cards can't sign transactions that others have created.
  const isUnable = useQDFlowType() === QDFlowType.QDMFlow;
  useTrackMenuViewEventEffect();
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={walletType}
        onBackPressed={useGoBack()}
        rightComponent={
          <HelpButton
            onPress={() =>
              helpRef.current?.showModal({
                title: t('qrLink_title_help'),
                content: t('qrLink_des_help', { wallet: walletType }),
              })
            }
          />
        }
      />
      <ScrollView contentContainerStyle={styles.page}>
        <Text color="text2">{t('qrLink_des_main', { wallet: walletType })}</Text>
        {isUnable && <WarningCard text={t('qrLink_des_onlyUvo')} />}
        <View style={styles.choices}>
          <ChoiceCard
            icon="qr-code"
            title={t('qrLink_title_sync')}
            description={t('qrLink_des_sync', { wallet: walletType })}
            testID="qrLink_sync"
            disabled={isUnable}
            onPress={() => {
              trackMenuSyncEvent(walletType);
              // The next screen reads `walletType` from its own route parameters, so it has to be
              // handed over again here.
              navigation.navigate(RouteName.QR_HOT_WALLET_SYNC, { walletType });
            }}
          />
          <ChoiceCard
            icon="scan-line"
            title={t('qrLink_title_scan')}
            description={t('qrLink_des_scan', { wallet: walletType })}
            testID="qrLink_scan"
            disabled={isUnable}
            onPress={() => {
              trackMenuScanEvent(walletType);
              navigation.navigate(RouteName.QR_HOT_WALLET_SCAN, { walletType });
            }}
          />
        </View>
      </ScrollView>
      <CommonModal modalRef={helpRef} />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.l, paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.l },
  choices: { gap: space.s },
});
