import type { ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import { AddressInputView } from '@/features/recipient/address/AddressInputView';
import { MemoView } from '@/features/recipient/memo/MemoView';
import { FormPage } from '@/ui/form/FormPage';
import { useIsKeyboardOpen } from '@/ui/hooks/useIsKeyboardOpen';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { space } from '@/ui/theme/scale';
import { AddressSelector } from './form/AddressSelector';
import { CompleteButton } from './form/CompleteButton';
import { MessageWithButton } from './form/MessageWithButton';
import { SymbolsSelector } from './form/SymbolsSelector';
import { WarningMessageView } from './form/WarningMessageView';

interface Props {
  goBack: () => void;
  from: ComponentProps<typeof AddressSelector>;
  to: ComponentProps<typeof AddressInputView>;
  /** Below the recipient: the different address that the card will show. */
  toAddressReminderElement?: React.ReactNode;
  amount: ComponentProps<typeof SymbolsSelector>;
  /** Only for coins with memos. */
  memo?: ComponentProps<typeof MemoView>;
  /** For chains on which the user can choose how to pay the fee. */
  payFeeElement?: React.ReactNode;
  warnings: readonly string[];
  next: ComponentProps<typeof MessageWithButton>;
}

/** The form's layout: sender, recipient and amount. */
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
    <FormPage
      title={t('send_title', { symbol: amount.coinData.symbol })}
      onBackPressed={goBack}
      // The numeric keyboard has no key to close it.
      headerEnd={isOpen && <CompleteButton onCompletePressed={Keyboard.dismiss} />}
      // Each field reserves a line for its error.
      style={{ gap: space.xs }}
      foot={<MessageWithButton {...next} />}
    >
      <AddressSelector {...from} />
      <AddressInputView {...to} />
      {toAddressReminderElement}
      <SymbolsSelector {...amount} />
      {memo && <MemoView {...memo} />}
      {payFeeElement}
      {warnings.map(text => (
        <WarningMessageView key={text} text={text} />
      ))}
    </FormPage>
  );
}
