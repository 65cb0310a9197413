/*
 * Collects an email address, a name and a message, and sends them together with device data and
 * parts of the stored state. The fields live here, while the sending hook owns the progress as
 * `sendingState`. That one value drives the rest: the loading overlay, the step to the
 * confirmation page and the alert after a failure. The typed text isn't cleared when sending fails
 * or is cancelled, so the user can go on from there.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useRootNavigation } from '@/features/navigation/hooks';
import { looksLikeMnemonic } from '@/services/secrets/mnemonic';
import { useCardIdV2 } from '@/state/currentCard';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { DetailRows } from '@/ui/detail/DetailRows';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { TextField } from '@/ui/input/TextField';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { CardTypeMapper } from '@/utils/cardId';
import { AnalyticFailureModal } from './AnalyticFailureModal';
import { describeDevice, useDomainState, useGetReduxInspectionData } from './inspectionData';
import { SendingState, useSendInspectionDataUseCase } from './useSendInspectionDataUseCase';
import { useSendCompletedEffect, useSendingLoadingEffect } from './useSendingEffects';

/**
 * Spaces alone count as empty: "  " is trimmed to "" and keeps the button disabled. The form of
 * the email address isn't checked here.
 */
const useIsRequireFieldAllFilled = (...fields: [string, string]): boolean =>
  fields.every(field => !!field.trim());

/** The form for feedback. Logs and settings are sent with it. */
export function FeedbackPage() {
  const styles = useStyles();
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  // Goes into the report and is shown on the page, so the user sees which ID is sent. Without one,
  // the row is left out.
  const cardId = useCardIdV2();
  const [email, setEmail] = useState('');
  const [customerName, setCustomerName] = useState('');
  const [message, setMessage] = useState('');
  // Built anew on each render, so a retry from the alert sends what the fields hold at that time.
  // A running attempt keeps the values from the render in which it was started. The address and
  // the name are trimmed, the message goes out as typed.
  const { sendingState, sendInspectionData, cancelSending } = useSendInspectionDataUseCase({
    inspectionData: {
      userInfo: { email: email.trim(), cardId, customerName: customerName.trim(), message },
      device: describeDevice(),
    },
    reduxData: useGetReduxInspectionData(useDomainState()),
  });
  // The name is optional, so it is missing here. It is still searched for a phrase before the
  // button is enabled.
  const isFilled = useIsRequireFieldAllFilled(email, message);
  // Whoever has lost his coins may think that it helps.
  const findError = (text: string) => (looksLikeMnemonic(text) ? t('browser_error_phrase') : undefined);
  // The overlay's cancel function ends the attempt and brings the state back to idle, which also
  // closes the overlay.
  useSendingLoadingEffect(sendingState, cancelSending);
  // Reacts to the completed state only, so a cancelled or failed attempt stays on this page.
  useSendCompletedEffect(sendingState, navigation);

  // The alert stands beside the form page, not among its fields. Its retry is the same function as
  // the send button's.
  return (
    <>
      <FormPage
        title={t('ana_1_button_title_sendFeedback')}
        onBackPressed={navigation.goBack}
        foot={
          <ContainedButton
            testId="feedback_send"
            textKey="ana_1_button_send"
            disabled={!isFilled || !!(findError(customerName) ?? findError(message))}
            onClicked={sendInspectionData}
          />
        }
      >
        <TextField
          label={t('ana_1_label_email')}
          value={email}
          onChangeText={setEmail}
          keyboardType="email-address"
          autoCapitalize="none"
          autoComplete="email"
          autoCorrect={false}
          testID="feedback_email"
        />
        <TextField
          label={t('ana_1_label_name')}
          value={customerName}
          error={findError(customerName)}
          onChangeText={setCustomerName}
          autoComplete="name"
          testID="feedback_name"
        />
        <TextField
          label={t('ana_1_label_message')}
          value={message}
          error={findError(message)}
          onChangeText={setMessage}
          multiline
          numberOfLines={5}
          textAlignVertical="top"
          testID="feedback_message"
        />
        {!!cardId && (
          <View style={styles.words}>
            <DetailRows
              items={[
                {
                  title: t(
                    CardTypeMapper.isHotWallet(cardId) ? 'ana_1_label_walletId' : 'ana_1_label_cardId',
                  ),
                  content: cardId,
                },
              ]}
            />
          </View>
        )}
        <View style={styles.parcel}>
          <Icon name="file-text" size={24} color="text2" />
          <View style={styles.fill}>
            <Text>{t('ana_1_title_package')}</Text>
            <Text variant="support" color="text3">
              {t('ana_1_des_package')}
            </Text>
          </View>
        </View>
      </FormPage>
      <AnalyticFailureModal
        isModalVisible={sendingState === SendingState.FAILURE}
        onRetry={sendInspectionData}
      />
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  fill: { flex: 1 },
  words: { paddingHorizontal: edge.text - edge.card },
  parcel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
}));
