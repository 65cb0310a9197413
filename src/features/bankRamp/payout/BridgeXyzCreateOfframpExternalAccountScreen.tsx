/*
 * Shows the form for a bank account, creates the account for the current customer and goes back
 * when it exists. `typed` holds what the user entered, and `form` adds the default country and
 * state on each render; validation, field errors and the request all use `form`. Two tables
 * describe the text fields, and `fieldsOf` renders both by the same rules. The countries are
 * loaded on mount, and two sheets offer them and their subdivisions. If the reply to the request
 * is lost, the reloaded list of accounts decides whether it worked.
 */
import { useState } from 'react';
import type { TextInputProps } from 'react-native';
import { SpecialCountryCode } from '@/coins/bankRamp.table';
import { useGoBack } from '@/features/navigation/hooks';
import { lostReplyOf } from '@/services/bankRamp/apiReplies';
import {
  type BankAccountField,
  type BankAccountForm,
  createExternalAccount,
  EMPTY_FORM,
  type FieldFault,
  findFieldFault,
  isAccountOf,
  isFormValid,
} from '@/services/bankRamp/bankAccountForm';
import type { BridgeXyzCountry } from '@/services/bankRamp/externalAccounts';
import { useGetExternalAccountsUseCase, useGetOfframpCountriesUseCase } from '@/services/bankRamp/loads';
import { useCurrentCustomerId } from '@/state/bridgeXyz';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { FormPage } from '@/ui/form/FormPage';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { WarningCard } from '@/ui/status/WarningCard';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useTask } from '@/utils/hooks/useTask';
import { ChoiceSheet } from '../shared/ChoiceSheet';
import { SelectorInputView } from '../shared/SelectorInputView';
import { useShownError } from '../shared/shownError';

/**
 * What differs between the text fields. The behavior they share is in `fieldsOf`.
 */
interface Field {
  labelKey: TextKey;
  /**
   * Spread before the shared properties, so it can replace `autoCorrect` but not the label, the
   * value or the handlers.
   */
  input?: TextInputProps;
}

const DIGITS: TextInputProps = { inputMode: 'numeric', autoComplete: 'off' };

/**
 * The order of the keys is the order on the page. Because of `Partial`, the compiler doesn't
 * notice a field that is in neither table.
 */
const OF_THE_ACCOUNT: Partial<Record<BankAccountField, Field>> = {
  accountOwnerName: { labelKey: 'bridgeXyz_input_title_accountOwnerName', input: { autoComplete: 'name' } },
  bankName: { labelKey: 'bridgeXyz_input_title_bankName' },
  routingNumber: { labelKey: 'bridgeXyz_input_title_routingNumber', input: DIGITS },
  accountNumber: { labelKey: 'bridgeXyz_input_title_accountNumber', input: DIGITS },
};
/**
 * Separate from the fields above, because the heading and the country selector stand between the
 * two groups.
 */
const OF_THE_STREET: Partial<Record<BankAccountField, Field>> = {
  addressLine1: { labelKey: 'bridgeXyz_input_title_addressLine1', input: { autoComplete: 'address-line1' } },
  addressLine2: { labelKey: 'bridgeXyz_input_title_addressLine2', input: { autoComplete: 'address-line2' } },
  city: { labelKey: 'bridgeXyz_input_title_city' },
  postalCode: { labelKey: 'bridgeXyz_input_title_postalCode', input: { autoComplete: 'postal-code' } },
};

/**
 * The fault's own properties are passed to `t` together with the key, so the texts can fill their
 * placeholders from them.
 */
const FAULT_TEXTS: Record<FieldFault['kind'], TextKey> = {
  minCharacters: 'cmm_error_minCharacters',
  maxCharacters: 'cmm_error_maxCharacters',
  specificDigits: 'cmm_error_specificDigits',
  mustBeNumeric: 'cmm_error_mustBeNumeric',
  onlyASCII: 'cmm_error_onlyASCII',
  postalCode: 'cmm_error_InvalidpostalCodeFormat',
};

/** Adds a bank account for payouts. */
export function BridgeXyzCreateOfframpExternalAccountScreen() {
  const styles = useStyles();
  const { t } = useTranslation();
  const goBack = useGoBack();
  const customerId = useCurrentCustomerId();
  const countries = useGetOfframpCountriesUseCase();
  // Country and state stay unset here until the user chooses them, and `form` fills in the
  // defaults.
  const [typed, setTyped] = useState<BankAccountForm>(EMPTY_FORM);
  // Don't show errors in a field while the user is typing.
  const [left, setLeft] = useState<readonly BankAccountField[]>([]);
  // The sheet that is open, if any. Choosing a country clears the state, whose code belongs to the
  // previous country. Choosing a state also stores the country, which may have been just the
  // default until then.
  const [choosing, setChoosing] = useState<'country' | 'state'>();
  const { fetch: loadBankAccounts } = useGetExternalAccountsUseCase(customerId);
  const adding = useTask(
    async (form: BankAccountForm) => {
      // Without a reply, the account may exist all the same. Reporting a failure right away could
      // lead the user to add it twice, so the list is searched for it first.
      const lost = await lostReplyOf(createExternalAccount(customerId, form));
      if (!lost) return true;
      const accounts = await loadBankAccounts();
      // Without the list the outcome stays unknown, and the message says just that. With a list
      // that lacks the account, the lost reply itself becomes the error.
      if (!accounts) throw new Error(t('bridgeXyz_error_lostReply'));
      if (!accounts.some(account => isAccountOf(form, account))) throw lost;
      return true;
    },
    { whileRunning: 'ignore' },
  );
  useMountEffect(() => void countries.fetch());
  useRetryInSight(countries.error, countries.fetch);

  const all = Object.values(countries.data);
  // The user's choice comes first, then the USA, then the first country of the list. Until the
  // countries are loaded, this is undefined unless one was chosen.
  const country = typed.country ?? countries.data[SpecialCountryCode.USA] ?? all[0];
  // `||` is needed, as choosing a country sets the state to an empty text, which `??` would keep.
  // If the first subdivision of the new country has the code 'AL', the state becomes 'AL'. A
  // country without subdivisions gets an empty state.
  const state = typed.state || country?.subdivisions[0]?.code || '';
  // Derived and not stored, so the defaults appear as soon as the countries arrive and don't
  // overwrite a choice.
  const form = { ...typed, country, state };

  // Called as a plain function. As a component defined in here, it would be a new type on each
  // render, and React would mount the fields anew and lose the focus.
  const fieldsOf = (fields: typeof OF_THE_STREET) =>
    (Object.entries(fields) as [BankAccountField, Field][]).map(([name, { labelKey, input }]) => {
      // Only a field that was left is checked, and against `form`, so that the default country and
      // state count as well.
      const fault = left.includes(name) ? findFieldFault(form, name) : undefined;
      return (
        <TextField
          key={name}
          autoCorrect={false}
          {...input}
          label={t(labelKey)}
          value={typed[name]}
          onChangeText={text => {
            // Banks only accept Western digits, also in addresses.
            setTyped({ ...typed, [name]: arabicCharacterToNumberString(text) });
            // Typing hides the field's error until the next blur. If `left` is ['city', 'city']
            // after two visits, typing in the city field removes both entries.
            setLeft(left.filter(one => one !== name));
          }}
          onBlur={() => setLeft(known => [...known, name])}
          disabled={adding.loading}
          error={fault ? t(FAULT_TEXTS[fault.kind], { ...fault }) : ''}
          testID={`bank_${name}`}
        />
      );
    });

  return (
    <>
      <FormPage
        title={t('bridgeXyz_offramp_accounts_btn_add')}
        onBackPressed={goBack}
        foot={
          <ContainedButton
            textKey="bridgeXyz_offramp_accounts_btn_add"
            disabled={!isFormValid(form)}
            loading={adding.loading}
            onClicked={async () => {
              // Goes back only after a success. Otherwise the form keeps what was typed, so that
              // the user can correct it and try again.
              if (await adding.fetch(form)) goBack();
            }}
            testId="bank_save"
          />
        }
      >
        <Text color="text2">{t('bridgeXyz_offramp_account_des')}</Text>
        {fieldsOf(OF_THE_ACCOUNT)}
        <Text variant="heading" role="heading" style={styles.heading}>
          {t('bridgeXyz_offramp_account_heading_address')}
        </Text>
        <SelectorInputView
          title={t('bridgeXyz_input_title_country')}
          value={country?.name}
          disabled={!all.length || adding.loading}
          testID="bank_country"
          onPress={() => setChoosing('country')}
        />
        {!all.length && !!countries.error && (
          <WarningCard
            text={t('bridgeXyz_offramp_account_noCountries')}
            actionText={t('btn_tryAgain')}
            onPress={() => void countries.tryAgain()}
          />
        )}
        {fieldsOf(OF_THE_STREET)}
        {!!country?.subdivisions.length && (
          <SelectorInputView
            title={t('bridgeXyz_input_title_state')}
            value={country.subdivisions.find(({ code }) => code === state)?.name}
            disabled={adding.loading}
            testID="bank_state"
            onPress={() => setChoosing('state')}
          />
        )}
      </FormPage>
      <ChoiceSheet<BridgeXyzCountry>
        title={t('bridgeXyz_input_title_country')}
        isVisible={choosing === 'country'}
        options={all}
        onPress={chosen => setTyped({ ...typed, country: chosen, state: '' })}
        onDismissed={() => setChoosing(undefined)}
      />
      <ChoiceSheet
        title={t('bridgeXyz_input_title_state')}
        isVisible={choosing === 'state'}
        options={country?.subdivisions ?? []}
        onPress={({ code }) => setTyped({ ...typed, country, state: code })}
        onDismissed={() => setChoosing(undefined)}
      />
      <ErrorAlert error={useShownError(adding.error)} />
    </>
  );
}

const useStyles = makeStyles(() => ({
  heading: { paddingTop: space.xs },
}));
