import { ScrollView, View } from 'react-native';
import { useGoBack, useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { useQDFlowType } from '@/state/currentCard';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { QDFlowType } from '@/utils/cardId';
import { RouteName } from '@/utils/routeName.table';
import { trackMenuScanEvent, trackMenuSyncEvent, useTrackMenuViewEventEffect } from './tracking';

/** A wallet on another phone, whose requests the card signs. */
export function QRHotWalletMain() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { walletType } = useRouteParams('QR_HOT_WALLET_MAIN');
  const navigation = useRootNavigation();
  const helpRef = useCommonModalRef();
  // The M card can't sign what others have put together.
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
        <View style={[styles.choices, isUnable && styles.dimmed]}>
          <Choice
            icon="qr-code"
            titleKey="qrLink_title_sync"
            description={t('qrLink_des_sync', { wallet: walletType })}
            testID="qrLink_sync"
            disabled={isUnable}
            onPress={() => {
              trackMenuSyncEvent(walletType);
              navigation.navigate(RouteName.QR_HOT_WALLET_SYNC, { walletType });
            }}
          />
          <Choice
            icon="scan-line"
            titleKey="qrLink_title_scan"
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

interface ChoiceProps {
  icon: IconName;
  titleKey: TextKey;
  description: string;
  testID: string;
  disabled: boolean;
  onPress: () => void;
}

function Choice({ icon, titleKey, description, testID, disabled, onPress }: ChoiceProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <Touchable style={styles.choice} testID={testID} disabled={disabled} onPress={onPress}>
      <View style={styles.circle}>
        <Icon name={icon} color="text2" />
      </View>
      <View style={styles.texts}>
        <Text variant="bodyStrong">{t(titleKey)}</Text>
        <Text variant="support" color="text3">
          {description}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color="text3" />
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { gap: space.l, paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.l },
  choices: { gap: space.s },
  dimmed: { opacity: 0.5 },
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  circle: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  texts: { flex: 1 },
}));
