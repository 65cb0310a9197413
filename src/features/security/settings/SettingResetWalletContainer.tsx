/*
 * Shows the page that deletes the software wallet. Its button works once all warnings are ticked,
 * and then the phone's owner has to confirm. deleteSoftwareWallet removes the phrase first and the
 * wallet's data after it. On success a toast appears and navigation starts anew, at the wallet or
 * the welcome page. On failure the user stays here with an error and can try again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import {
  useGoBack,
  useResetAndNavigateToWallet,
  useResetAndNavigateToWelcome,
  useRootNavigation,
} from '@/features/navigation/hooks';
import {
  describeDeletedAccount,
  trackWalletMultiWalletDeleteEvent,
} from '@/services/tracking/deletedWalletEvent';
import { useCurrentCustomerId } from '@/state/bridgeXyz';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { SetupSoftwareWalletHeader } from '@/ui/setupPage/SetupSoftwareWalletHeader';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useToggleSet } from '@/utils/hooks/useToggleSet';
import { deleteSoftwareWallet } from '../reset/resetWallets';
import { getDeviceOwnerAuthenticateFlow } from '../signing/authenticateFlow';

const DISCLAIMERS = ['deleteWallet_check_phrase', 'deleteWallet_check_history'] as const;
const DISCLAIMERS_OF_BANK = [...DISCLAIMERS, 'resetCard_con_des_bankAccount'] as const;

/** Deletes the software wallet after the user has ticked every warning. */
export function SettingResetWalletContainer() {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const goToWallet = useResetAndNavigateToWallet(navigation);
  const goToWelcome = useResetAndNavigateToWelcome(navigation);
  const { setLoading } = useRootLoadingView();
  const showToast = useShowToast();
  // Can change while the page is open. If two warnings are ticked when the customer's ID arrives,
  // the button compares 2 with 3 and is disabled again.
  const disclaimers = useCurrentCustomerId() ? DISCLAIMERS_OF_BANK : DISCLAIMERS;
  const [accepted, toggle] = useToggleSet<string>();
  const [error, setError] = useState<Error>();

  const deleteWallet = async () => {
    // If the owner doesn't confirm, this ends before anything is deleted, and the ticks stay.
    if (!(await getDeviceOwnerAuthenticateFlow())) return;
    setLoading(true);
    const { cardId } = getCardRepository().requireSoftwareCard();
    // Has to be collected now, because the deletion removes this card from the database. It is
    // only sent if the deletion succeeds.
    const deleted = describeDeletedAccount(cardId);
    try {
      await deleteSoftwareWallet();
      trackWalletMultiWalletDeleteEvent(deleted);
    } catch {
      // Whatever went wrong, the user reads the same translated text.
      setError(new Error(t('deleteWallet_error')));
      // Leaves out the toast and the navigation below. The finally block still runs and takes the
      // loading view away.
      return;
    } finally {
      setLoading(false);
    }
    showToast(t('deleteWallet_toast'));
    // The software wallet is already gone from the repository here. If an onboarded card remains,
    // the app goes on with its wallet, and otherwise it returns to the welcome page.
    if (getCardRepository().findAllOnboarded().length) goToWallet();
    else goToWelcome();
  };

  return (
    <BackgroundSafeAreaView>
      <SetupSoftwareWalletHeader goBack={useGoBack()} />
      <ScrollView>
        <Text variant="title" role="heading" style={styles.title}>
          {t('deleteWallet_title')}
        </Text>
        <SettingGroup>
          {disclaimers.map(key => (
            <Row
              key={key}
              title={<Text color="text2">{t(key)}</Text>}
              isTicked={accepted.has(key)}
              inset={space.m}
              onPress={() => toggle(key)}
            />
          ))}
        </SettingGroup>
      </ScrollView>
      <ContainedButton
        textKey="deleteWallet_btn"
        color="statusBarBgError"
        onColor="error"
        disabled={accepted.size < disclaimers.length}
        onClicked={deleteWallet}
        style={styles.button}
      />
      <ErrorAlert error={error} />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: edge.text, paddingTop: space.m },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
