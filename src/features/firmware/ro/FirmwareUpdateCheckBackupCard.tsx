import { UserCancelError } from 'card/errors/cardErrors';
import { NfcCardScannerContainer, useExecuteNfcCardCommandsRef } from 'card/nfc/NfcCardScannerContainer';
import { RoCardPicture } from 'card/nfc/RoCardPicture';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { checkBackupCard } from './checkBackupCard';

/** Asks for a backup card at once, and goes back with what it has found. */
export function FirmwareUpdateCheckBackupCard() {
  const { cardId } = useRouteParams('FIRMWARE_UPDATE_CHECK_BACKUP_CARD');
  const navigation = useRootNavigation();
  const goBack = useGoBack();
  const executeRef = useExecuteNfcCardCommandsRef();
  useEffect(() => {
    const confirm = async () => {
      await executeRef.current(() => checkBackupCard(cardId), { skipVerify: true });
      const { routes, index } = navigation.getState();
      const below = routes[index - 1];
      if (below?.name !== RouteName.FIRMWARE_UPDATE) return;
      navigation.popTo(RouteName.FIRMWARE_UPDATE, { backupCardConfirmed: true } as never, { merge: true });
    };
    confirm().catch(error => {
      if (error instanceof UserCancelError) goBack();
    });
  }, [cardId, navigation, goBack, executeRef]);
  return (
    <>
      <FirmwareUpdateCheckBackupCardView onPressBack={goBack} />
      <NfcCardScannerContainer executeRef={executeRef} onErrorAlertConfirmed={goBack} />
    </>
  );
}

function FirmwareUpdateCheckBackupCardView({ onPressBack }: { onPressBack: () => void }) {
  const { t } = useTranslation();
  return (
    <BackgroundSafeAreaView>
      <ThemeHeader
        titleKey="firmwareUpdate_checkBackupCard_title"
        onPressed={onPressBack}
        showBottomDivider={false}
      />
      <View style={styles.body}>
        <View style={styles.cards}>
          <RoCardPicture width={140} />
          <RoCardPicture width={140} />
        </View>
        <Text variant="title" role="heading" style={styles.centred}>
          {t('firmwareUpdate_checkBackupCard_des_senseBackupCard1')}
        </Text>
        <Text color="text2" style={styles.centred}>
          {t('firmwareUpdate_checkBackupCard_des_senseBackupCard2')}
        </Text>
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, alignItems: 'center', paddingTop: space.xl, paddingHorizontal: edge.text, gap: space.xs },
  cards: { flexDirection: 'row', gap: space.m, marginBottom: space.l },
  centred: { textAlign: 'center' },
});
