/*
 * Turns one signing case into a form. The route's case key selects the case, the typed number
 * becomes its parameter, and the button builds the raw data and hands it to signAndSend. The
 * signed data comes back as the task's result, which also drives the loading state, the error text
 * and the copyable output.
 */
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { useRouteParams } from '@/features/navigation/hooks';
import { ServiceType } from '@/features/sign/txTrackingData';
import { useSignAndSend } from '@/features/sign/useSignAndSend';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { Text } from '@/ui/text/Text';
import { useShowToast } from '@/ui/toast/useShowToast';
import { useTask } from '@/utils/hooks/useTask';
import { ScrollableBackgroundSafeAreaView, StyledButton, StyledText, StyledTextInput } from '../kit';
import { requireSigningCase } from './cases';

/** Signs a test case with the current wallet's first address, as often as needed. */
export function SigningCaseScreen() {
  const { caseKey } = useRouteParams('TEST_SIGNING_CASE');
  const { title, coinType, paramLabel, defaultParam, buildRawData } = requireSigningCase(caseKey);
  // Kept as text so that the field can be empty while typing. Number('') would be 0, but the
  // button's pattern needs at least one digit, so '' and '-1' disable it and '0' does not.
  const [parameter, setParameter] = useState(String(defaultParam));
  const address = useOneWalletByFilter({ coinType })?.addresses[0];
  const showToast = useShowToast();
  const { signAndSend, element } = useSignAndSend({
    coinType,
    defaultTrackingData: { serviceType: ServiceType.SignMessage },
    isBlockSendTx: true,
    canModifyTxFee: false,
    shouldCheckBalance: false,
    shouldCheckFee: false,
  });
  const run = useTask(
    async () => {
      // The button is already disabled without an address. The check also narrows the type for
      // buildRawData and gives a readable error.
      if (!address) throw new Error('The wallet lacks this coin');
      return signAndSend(await buildRawData(address, Number(parameter)));
    },
    { whileRunning: 'ignore' },
  );
  const signedData = run.data?.signedData;
  return (
    <ScrollableBackgroundSafeAreaView title={title}>
      <StyledText text="Signed here, sent nowhere." />
      <StyledText text={address?.address ?? ''} />
      <StyledTextInput
        placeholder={paramLabel}
        value={parameter}
        onChangeText={setParameter}
        keyboardType="number-pad"
        testID="signing_parameter"
      />
      <ContainedButton
        text="Sign"
        testId="signing_run"
        disabled={!address || !/^\d+$/.test(parameter)}
        loading={run.loading}
        onClicked={() => {
          // Reset has to come before fetch, or it would act on the run just started.
          run.reset();
          void run.fetch();
        }}
      />
      {run.error && <Text color="error">{run.error.message}</Text>}
      {!!signedData && (
        <>
          <Text variant="bodyStrong">{`Signed: ${signedData.length} characters`}</Text>
          <StyledButton
            title="Copy"
            onPress={() => void setStringAsync(signedData).then(() => showToast('Copied'))}
          />
          <Text variant="support" color="text2" testID="signing_result" numberOfLines={12}>
            {signedData}
          </Text>
        </>
      )}
      {element}
    </ScrollableBackgroundSafeAreaView>
  );
}
