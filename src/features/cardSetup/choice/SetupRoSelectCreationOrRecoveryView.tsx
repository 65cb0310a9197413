import { CardPicture } from 'card/connection/CardPicture';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

interface Props {
  onPressBack: () => void;
  onPressCreate: () => void;
  onPressRecover: () => void;
}

/** A card that is paired and empty: a new wallet, or one that its owner has already. */
export function SetupRoSelectCreationOrRecoveryView({ onPressBack, onPressCreate, onPressRecover }: Props) {
  const { t } = useTranslation();
  return (
    <BackgroundSafeAreaView>
      <ThemeHeader onPressed={onPressBack} showBottomDivider={false} />
      <View style={styles.picture}>
        <CardPicture width={130} height={208} />
        <Text variant="title" role="heading" style={styles.title}>
          {t('setupCard_title')}
        </Text>
        <Text color="text2">{t('setupCard_des')}</Text>
      </View>
      <View style={styles.buttons}>
        <ContainedButton textKey="activateSoftwareWallet_btn_createWallet" onClicked={onPressCreate} />
        <ContainedButton
          testId="setup_ro_recovery_btn"
          color="secondary"
          onColor="onSecondary"
          textKey="bt_empty_wallet_recover_wallet_str"
          onClicked={onPressRecover}
        />
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: space.xl, marginBottom: space.xs },
  buttons: { gap: space.s, paddingHorizontal: edge.card, paddingBottom: space.m },
});
