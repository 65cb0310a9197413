/*
 * Shows a picture with a title and a description in the middle of the screen, and below them one
 * button to create a wallet and one to recover it. It only draws and reports presses; where each
 * button leads, and whether a question comes first, is up to the parent.
 */
import { CardPicture } from 'card/connection/CardPicture';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

/**
 * The picture and the two texts are optional. Their defaults replace undefined only, so passing
 * null as the picture shows none.
 */
interface Props {
  /** By default a card with a display. */
  picture?: ReactNode;
  titleKey?: TextKey;
  descKey?: TextKey;
  onPressBack: () => void;
  onPressCreate: () => void;
  onPressRecover: () => void;
}

/** For an empty card: create a new wallet or restore an existing one. */
export function SetupRoSelectCreationOrRecoveryView({
  picture = <CardPicture width={130} height={208} />,
  titleKey = 'setupCard_title',
  descKey = 'setupCard_des',
  onPressBack,
  onPressCreate,
  onPressRecover,
}: Props) {
  const { t } = useTranslation();
  return (
    <BackgroundSafeAreaView>
      <BackHeader onBackPressed={onPressBack} />
      <View style={styles.picture}>
        {picture}
        <Text variant="title" role="heading" style={styles.title}>
          {t(titleKey)}
        </Text>
        <Text color="text2" style={styles.centred}>
          {t(descKey)}
        </Text>
      </View>
      <View style={styles.buttons}>
        <ContainedButton textKey="activateSoftwareWallet_btn_createWallet" onClicked={onPressCreate} />
        <ContainedButton
          testId="setup_ro_recovery_btn"
          color="secondary"
          textKey="bt_empty_wallet_recover_wallet_str"
          onClicked={onPressRecover}
        />
      </View>
    </BackgroundSafeAreaView>
  );
}

/**
 * The picture block takes all the height that the header and the buttons leave, which keeps the
 * buttons at the bottom edge and centres the block in what remains.
 */
const styles = StyleSheet.create({
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { marginTop: space.xl, marginBottom: space.xs },
  centred: { textAlign: 'center', paddingHorizontal: edge.text },
  buttons: { gap: space.s, paddingHorizontal: edge.card, paddingBottom: space.m },
});
