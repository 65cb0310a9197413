/*
 * Reads the pairing password and the lock state in one connection, then shows either the password
 * or an alert. useReadCard runs the read and returns its answer, along with the props for the
 * connection container. While the card is locked, the password is withheld from the view and the
 * alert offers the way to the setting that allows new phones.
 */
import { BleCardConnectionContainer } from 'card/connection/BleCardConnectionContainer';
import { getCardServiceByCardId } from 'card/registry';
import { StyleSheet, View } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { useRootNavigation } from '@/features/navigation/hooks';
import { usePreventScreenCapture } from '@/platform/screenCapture';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, space, tabular } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import { PlzAllowNewPairingDeviceAlert } from './PlzAllowNewPairingDeviceAlert';
import { FOR_OTHER_PHONES, useReadCard } from './useReadCard';

/** Reads the password for pairing another phone from the card. It is never stored. */
export function DisplayPairingPassword() {
  // The alert uses replace, so this page leaves the stack. Going back from the pairing setting
  // then doesn't return to an answer that was read while the card was locked.
  const navigation = useRootNavigation();
  const { answer, goBack, connection } = useReadCard(async () => {
    // Taken from the store when the read runs, so the password and the lock state belong to the
    // same card.
    const cardId = requireCurrentCardId(getStore().getState(), 'DisplayPairingPassword');
    const password = await getCardServiceByCardId(cardId).getPairingPassword();
    // The connection has just read it from the card.
    return { password, isLocked: !!getCardRepository().findOneById(cardId)?.locked };
  }, FOR_OTHER_PHONES);
  // Until the card has answered, the password is empty and the card counts as unlocked. The page
  // then shows only its description, with neither the box nor the alert.
  const { password = '', isLocked = false } = answer?.data ?? {};
  return (
    <>
      <DisplayPairingPasswordView
        titleKey="st_title_pairing_password"
        descriptionKey="st_description_pairing_password"
        password={isLocked ? '' : password}
        onBackPressed={goBack}
      />
      {/* The password is useless while the card refuses new phones. */}
      <PlzAllowNewPairingDeviceAlert
        isVisible={isLocked}
        onCanceled={goBack}
        onGoingTo={() => navigation.replace(RouteName.CARD_ALLOW_NEW_PAIRING)}
      />
      <BleCardConnectionContainer {...connection} />
    </>
  );
}

interface ViewProps {
  titleKey: TextKey;
  descriptionKey: TextKey;
  /**
   * Empty while there is nothing to show, which leaves out the whole box.
   */
  password: string;
  onBackPressed: () => void;
}

function DisplayPairingPasswordView({ titleKey, descriptionKey, password, onBackPressed }: ViewProps) {
  // Belongs to the view and doesn't wait for the password, so it is already in place when the
  // digits appear.
  usePreventScreenCapture();
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={t(titleKey)} onBackPressed={onBackPressed} />
      <View style={styles.page}>
        <Text color="text2">{t(descriptionKey)}</Text>
        {!!password && (
          <View style={[styles.box, { backgroundColor: colors.surface }]}>
            <Text variant="title" style={styles.digits} testID="pairing_password">
              {password}
            </Text>
          </View>
        )}
      </View>
    </BackgroundSafeAreaView>
  );
}

/**
 * The margin of the box makes up for the page's padding: edge.text + (edge.card - edge.text) =
 * edge.card, so its sides line up with cards on other pages.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: edge.text, paddingTop: space.m, gap: space.l },
  box: {
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    // The text stands further in than cards do.
    marginHorizontal: edge.card - edge.text,
    borderRadius: corner.input,
  },
  digits: { fontSize: 28, lineHeight: 34, letterSpacing: 4, ...tabular },
});
