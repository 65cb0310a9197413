/*
 * Shows the terms for an account in one currency, in a sheet with a button at the bottom. The
 * button has two roles: once the other steps are done, it starts the account and needs a ticked
 * box, and before that it asks for those steps. Both roles call the same callback, so the parent
 * decides what a press leads to.
 */
import { useState } from 'react';
import { ScrollView, useWindowDimensions } from 'react-native';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { CheckboxWithText } from '@/ui/alert/CheckboxWithText';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useBridgeTermsOfUseI18nOptions } from '../entry/BridgeXyzTermsOfUseModalContainer';
import { BridgeXyzInfoMarkdown } from '../shared/BridgeXyzInfoMarkdown';

interface Props {
  currency: BridgeFiatCurrency;
  visible: boolean;
  /** The customer has completed all other steps. */
  canCreateVa: boolean;
  onClose: () => void;
  onPressCreateVaBtn: () => void;
}

/**
 * Only currencies with their own text are listed. The others, USD included, fall back to the text
 * for dollars.
 */
const TERMS: Partial<Record<BridgeFiatCurrency, TextKey>> = {
  [BridgeFiatCurrency.EUR]: 'bridgeXyz_modal_termsOfUseEurMarkdown',
};

/** The fees and conditions that the user accepts before opening an account. */
export function BridgeXyzCreateVaDisclaimerView({
  currency,
  visible,
  canCreateVa,
  onClose,
  onPressCreateVaBtn,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Limits the sheet to 85 percent of the window, such as 680 of 800, and follows a rotation. The
  // terms scroll within that height, while the box and the button stay outside the scrolled part.
  const { height } = useWindowDimensions();
  const [isChecked, setIsChecked] = useState(false);
  const figures = useBridgeTermsOfUseI18nOptions(currency);
  const title = t('bridgeXyz_createAccount_title', { currency });
  // While steps are missing the box isn't rendered, so the button must not wait for it: with
  // canCreateVa false, disabled is false whatever isChecked holds.
  return (
    <Sheet visible={visible} title={title} onClose={onClose} style={{ maxHeight: height * 0.85 }}>
      <ScrollView contentContainerStyle={styles.content}>
        <BridgeXyzInfoMarkdown
          markdownText={t(TERMS[currency] ?? 'bridgeXyz_modal_termsOfUseUsdMarkdown', figures)}
        />
      </ScrollView>
      {canCreateVa && (
        <CheckboxWithText
          text={t('bridgeXyz_dialog_IagreeTerms')}
          isChecked={isChecked}
          onPress={setIsChecked}
        />
      )}
      <ContainedButton
        text={t(canCreateVa ? 'bridgeXyz_btn_startCreating' : 'bridgeXyz_btn_pleaseCompleteKyc')}
        disabled={canCreateVa && !isChecked}
        onClicked={onPressCreateVaBtn}
        style={styles.button}
        testId="bank_ramp_create_account"
      />
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({
  content: { paddingHorizontal: edge.text, paddingTop: space.xs, paddingBottom: space.m },
  button: { marginHorizontal: edge.card, marginTop: space.xs, marginBottom: space.m },
}));
