import type { ComponentProps } from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet } from 'react-native';
import { AddressInputView } from '@/features/recipient/address/AddressInputView';
import { MemoView } from '@/features/recipient/memo/MemoView';
import { BackHeader } from '@/ui/header/BackHeader';
import { useIsKeyboardOpen } from '@/ui/hooks/useIsKeyboardOpen';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FootedScroll } from '@/ui/list/FootedScroll';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { edge, space } from '@/ui/theme/scale';
import { AddressSelector } from './form/AddressSelector';
import { CompleteButton } from './form/CompleteButton';
import { MessageWithButton } from './form/MessageWithButton';
import { SymbolsSelector } from './form/SymbolsSelector';
import { WarningMessageView } from './form/WarningMessageView';

interface Props {
  goBack: () => void;
  from: ComponentProps<typeof AddressSelector>;
  to: ComponentProps<typeof AddressInputView>;
  /** Under the recipient: what a card will show in its place. */
  toAddressReminderElement?: React.ReactNode;
  amount: ComponentProps<typeof SymbolsSelector>;
  /** Only for coins that have one. */
  memo?: ComponentProps<typeof MemoView>;
  /** How the fee is paid, where that can be chosen. */
  payFeeElement?: React.ReactNode;
  warnings: readonly string[];
  next: ComponentProps<typeof MessageWithButton>;
}

/** Where from, where to, how much. */
export function SendView({
  goBack,
  from,
  to,
  toAddressReminderElement,
  amount,
  memo,
  payFeeElement,
  warnings,
  next,
}: Props) {
  const { t } = useTranslation();
  const { isOpen } = useIsKeyboardOpen();
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('send_title', { symbol: amount.coinData.symbol })}
        titleNumberOfLines={1}
        onBackPressed={goBack}
        // The keyboard for numbers has no key that closes it.
        rightComponent={isOpen && <CompleteButton onCompletePressed={Keyboard.dismiss} />}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        {/* Coins get lost without their memo. */}
        <FootedScroll style={styles.form} isReadFirst={!!memo} foot={<MessageWithButton {...next} />}>
          <AddressSelector {...from} />
          <AddressInputView {...to} />
          {toAddressReminderElement}
          <SymbolsSelector {...amount} />
          {memo && <MemoView {...memo} />}
          {payFeeElement}
          {warnings.map(text => (
            <WarningMessageView key={text} text={text} />
          ))}
        </FootedScroll>
      </KeyboardAvoidingView>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Each field keeps a line free below itself.
  form: { gap: space.xs, paddingHorizontal: edge.card, paddingVertical: space.m },
});
