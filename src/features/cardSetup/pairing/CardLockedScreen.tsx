/*
 * Shows the explanation and a button that resets the card whose ID it names.
 * usePairNewDeviceUseCase leads here when the card is frozen or has no tries left. The ID comes
 * from the setup state, and the reset from useOccupiedCard, which shares a ref with the connection
 * container at the bottom of the page. The card is let go on mounting and after each attempt to
 * reset it.
 */
import {
  BleCardConnectionContainer,
  useExecuteBleCardCommandsRef,
} from 'card/connection/BleCardConnectionContainer';
import { disconnectIdleCard } from 'card/connection/cardConnection';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { requireBleRegisterTarget } from '@/state/setup';
import { getStore } from '@/state/store';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { RouteName } from '@/utils/routeName.table';
import { useOccupiedCard } from '../emptyCard/useOccupiedCard';

/**
 * Shown in this order. Each text key also serves as the React key, so none may be listed twice.
 */
const LINES: TextKey[] = ['tv_lock_qd_message4_str', 'tv_lock_qd_message2_str', 'tv_lock_qd_message3_str'];

/** Explains why a card refuses new phones, and how to change that. */
export function CardLockedScreen() {
  const { t } = useTranslation();
  const executeRef = useExecuteBleCardCommandsRef();
  const { reset } = useOccupiedCard(executeRef);
  // Read from the store once, at the first render. The button then goes on naming the same card
  // even if the setup state changes while the page is open.
  const [cardId] = useState(() => requireBleRegisterTarget(getStore().getState()).cardId);
  // The phone that can change it needs the card for that.
  useMountEffect(() => void disconnectIdleCard());
  const resetCard = async () => {
    try {
      await reset(RouteName.CARD_LOCKED);
    } catch (error) {
      // The button has no use for a rejection, so it ends here, and the log gets no more than the
      // error's name.
      console.log('CardLockedScreen.resetCard >>> error: ', (error as Error).name);
    } finally {
      // Runs after success and failure alike, since the reset may have connected the card again
      // and another phone couldn't reach it then.
      void disconnectIdleCard();
    }
  };
  return (
    <BackgroundSafeAreaView>
      <BackHeader backBtnType={HeaderBtnType.close} onBackPressed={useGoBack()} />
      <View style={styles.body}>
        <Text variant="title" role="heading" style={styles.title}>
          {t('tv_lock_qd_message1_str')}
        </Text>
        {LINES.map(key => (
          <Text key={key} color="text2">
            {t(key)}
          </Text>
        ))}
      </View>
      <ContainedButton
        style={styles.button}
        color="secondary"
        text={t('cardSearch_btn_reset', { cardId })}
        onClicked={resetCard}
      />
      <BleCardConnectionContainer executeRef={executeRef} />
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, paddingHorizontal: edge.text, gap: space.m },
  title: { paddingVertical: space.m },
  button: { marginHorizontal: edge.card, marginBottom: space.m },
});
