/*
 * Lays out the choices for setting up a wallet as cards at the top, with the less prominent
 * actions at the foot. It keeps no state and doesn't navigate: each press calls a callback of the
 * container. Two parts are optional: the card for a kept wallet, which depends on its callback
 * being there, and the skip button.
 */
import { StyleSheet, View } from 'react-native';
import { ChoiceCard } from '@/ui/button/ChoiceCard';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

interface Props {
  /**
   * Only hides the button for `visitMode`. The link to the terms is shown in either case.
   */
  hideSkipButton: boolean;
  /** Undefined if the phone has no wallet that could be opened again. */
  openKeptWallet: (() => void) | undefined;
  recoverMnemonic: () => void;
  /**
   * Called by the card for creating a wallet. Nothing is created yet at this point: the container
   * only records the method and opens the password page.
   */
  addNewAccount: () => void;
  visitMode: () => void;
  onPressTermOfUse: () => void;
}

/**
 * `openKeptWallet` is both the condition and the handler of its card, so the card can't be shown
 * without an action. It comes first, above creating and restoring, which could replace the kept
 * wallet.
 */
export function SetupSoftwareWalletMainView({
  hideSkipButton,
  openKeptWallet,
  recoverMnemonic,
  addNewAccount,
  visitMode,
  onPressTermOfUse,
}: Props) {
  const { t } = useTranslation();
  return (
    <View style={styles.page}>
      <View style={styles.choices}>
        <Text variant="title" role="heading" style={styles.heading}>
          {t('activateSoftwareWallet_heading')}
        </Text>
        {openKeptWallet && (
          <ChoiceCard
            isMain
            icon="wallet-minimal"
            title={t('activateSoftwareWallet_btn_open')}
            description={t('activateSoftwareWallet_des_open')}
            testID={SetupInputTestIds.open_kept_wallet_btn}
            onPress={openKeptWallet}
          />
        )}
        <ChoiceCard
          isMain
          icon="plus"
          title={t('activateSoftwareWallet_btn_create')}
          description={t('activateSoftwareWallet_des_create')}
          testID={SetupInputTestIds.create_new_wallet_btn}
          onPress={addNewAccount}
        />
        <ChoiceCard
          isMain
          icon="key-round"
          title={t('activateSoftwareWallet_btn_restore')}
          description={t('activateSoftwareWallet_des_restore')}
          testID={SetupInputTestIds.import_wallet_with_mnemonic_btn}
          onPress={recoverMnemonic}
        />
      </View>
      <View style={styles.foot}>
        {!hideSkipButton && <TextButton textKey="activateSoftwareWallet_btn_guest" onClicked={visitMode} />}
        <TextButton
          textKey="activateSoftwareWallet_btn_terms"
          onColor="text3"
          textStyle={styles.terms}
          onClicked={onPressTermOfUse}
        />
      </View>
    </View>
  );
}

/**
 * The page fills the height, and `space-between` pushes the two groups apart: the cards to the
 * top, the foot to the bottom.
 */
const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'space-between', paddingHorizontal: edge.card },
  choices: { gap: space.s, paddingTop: space.m },
  heading: { paddingHorizontal: space.xs, marginBottom: space.s },
  foot: { alignItems: 'center', gap: space.l, paddingBottom: space.l },
  terms: { fontSize: 13 },
});
