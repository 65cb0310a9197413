/*
 * Shows a form for the card number, which it keeps in local state and converts on each change. The
 * button passes the number on and stays disabled until isRoCardNumber accepts it.
 */
import { useState } from 'react';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { SetupSoftwareWalletDescription } from '@/ui/setupPage/SetupSoftwareWalletDescription';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { isRoCardNumber } from '../firmwareUpdateRules';

interface Props {
  /**
   * Fills the field on the first render only. A prefilled field doesn't take the focus, so the
   * keyboard stays closed until the user taps it.
   */
  defaultCardId?: string | undefined;
  onPressUpdate: (cardId: string) => void;
  onPressBack: () => void;
}

/** Asks for the card's number if it can't be read. */
export function FirmwareInputCardIdView({ defaultCardId = '', onPressUpdate, onPressBack }: Props) {
  const { t } = useTranslation();
  // Holds incomplete input too: QDR00001 has five digits and keeps the button disabled, while
  // QDR000001 has six and enables it.
  const [cardId, setCardId] = useState(defaultCardId);
  return (
    <SetupPage
      goBack={onPressBack}
      buttonTextKey="btn_update"
      isButtonDisabled={!isRoCardNumber(cardId)}
      onButtonClicked={() => onPressUpdate(cardId)}
    >
      <SetupSoftwareWalletDescription
        titleText={t('firmwareUpdate_title_cardId')}
        descriptionText={t('firmwareUpdate_des_cardId')}
      />
      <TextField
        label={t('firmwareUpdate_inputLabel_cardId')}
        placeholder="QDRXXXXXX"
        value={cardId}
        onChangeText={text => setCardId(arabicCharacterToNumberString(text))}
        autoFocus={!defaultCardId}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="off"
        returnKeyType="done"
        testID="firmware_card_id"
      />
    </SetupPage>
  );
}
