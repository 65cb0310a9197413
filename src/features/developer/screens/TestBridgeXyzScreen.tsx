/*
 * Sends requests to the bank ramp, one per button, each enabled once the values it needs are
 * there. Replies feed later requests: confirmEmail stores the token that onboardCustomer sends,
 * and onboardCustomer stores the customer whose ID the customer requests use. Requests go through
 * call, which logs them, except getOfframpExternalAccounts, whose reply or error is shown on the
 * screen.
 */
import { setStringAsync } from 'expo-clipboard';
import { useState } from 'react';
import { errorToLog } from '@/services/bankRamp/apiReplies';
import { getBridgeXyzApi } from '@/services/bankRamp/bridgeXyzApi';
import { TextButton } from '@/ui/button/TextButton';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Divider, ScrollableBackgroundSafeAreaView, StyledButton, StyledText, StyledTextInput } from '../kit';
import { toLogText } from './logText';

const NAME = 'TestBridgeXyzScreen';

/** Undefined after an error, which is logged. */
async function call<Reply>(
  operation: string,
  run: () => Promise<Reply>,
  body?: object,
): Promise<Reply | undefined> {
  if (body) console.log(`${NAME} >> ${operation} request=`, toLogText(body));
  try {
    // Awaited inside the try, so that a rejected request ends in the catch below; returning the
    // bare promise would pass the rejection on to the caller.
    const reply = await run();
    console.log(`${NAME} >> ${operation} response=`, toLogText(reply));
    return reply;
  } catch (error) {
    console.log(`${NAME} >> ${operation} error=`, errorToLog(error));
    // confirmEmail and onboardCustomer test for this before they store anything, so a failed
    // repeat leaves the earlier token or customer in place.
    return undefined;
  }
}

/** Sends single requests of the bank ramp, with values from earlier responses. */
export function TestBridgeXyzScreen() {
  const api = getBridgeXyzApi();
  const showToast = useShowToast();
  const [email, setEmail] = useState('');
  const [otp, setOtp] = useState('');
  const [fullName, setFullName] = useState('');
  // Stays undefined until confirmEmail gets a reply, which keeps the onboardCustomer button
  // disabled.
  const [token, setToken] = useState<string>();
  const [customer, setCustomer] = useState<{ id: string; kycLink?: string; termsLink?: string }>();
  const [response, setResponse] = useState('');

  // The buttons that need a customer are disabled without one, so the throw is a second guard; it
  // also narrows the result to a plain string.
  function requireCustomerId(operation: string): string {
    if (!customer) throw new Error(`${NAME} >> ${operation} customerId not found`);
    return customer.id;
  }
  const ask = (operation: 'getCustomer' | 'getVirtualAccounts') => {
    const customerId = requireCustomerId(operation);
    console.log(`${NAME} >> ${operation} customerId=`, customerId);
    // Called as a member of api, so the method keeps api as its this. The reply is only logged.
    void call<unknown>(operation, () => api[operation](customerId));
  };

  // The operation serves as React key, button title and toast text, so it must be unique. The list
  // is rebuilt on each render, which gives the actions the current field values, token and
  // customer.
  const actions: [operation: string, action: () => void, isReady: boolean][] = [
    ['verifyEmail', () => void call('verifyEmail', () => api.verifyEmail({ email }), { email }), !!email],
    [
      'confirmEmail',
      async () => {
        const body = { email, otp };
        const reply = await call('confirmEmail', () => api.confirmEmail(body), body);
        if (reply) setToken(reply.data?.token ?? '');
      },
      !!email && !!otp,
    ],
    [
      'onboardCustomer',
      async () => {
        const body = { email, full_name: fullName };
        const reply = await call('onboardCustomer', () => api.onboardCustomer(body, token ?? ''), body);
        if (!reply) return;
        // If the reply has no data or no account, the empty object keeps the destructuring from
        // throwing.
        const { customer_id, kyc_link, tos_link } = reply.data?.account ?? {};
        setCustomer({ id: customer_id ?? '', kycLink: kyc_link, termsLink: tos_link });
      },
      token !== undefined && !!fullName,
    ],
    ['getCustomer', () => ask('getCustomer'), !!customer],
    ['getVirtualAccounts', () => ask('getVirtualAccounts'), !!customer],
    ['getBridgeOptions', () => void call('getBridgeOptions', api.getBridgeOptions), true],
    [
      'getOfframpExternalAccounts',
      () => {
        // Bypasses call, because the reply belongs in the response section as indented JSON; an
        // error replaces it there as text.
        void api.getOfframpExternalAccounts(requireCustomerId('getOfframpExternalAccounts')).then(
          reply => setResponse(JSON.stringify(reply, null, 2)),
          error => setResponse(errorToLog(error)),
        );
      },
      !!customer,
    ],
    ['getOfframpCountries', () => void call('getOfframpCountries', api.getOfframpCountries), true],
  ];
  return (
    <ScrollableBackgroundSafeAreaView title="Bank ramp requests">
      <StyledTextInput
        placeholder="email"
        value={email}
        onChangeText={setEmail}
        keyboardType="email-address"
      />
      <StyledTextInput placeholder="otp" value={otp} onChangeText={setOtp} keyboardType="number-pad" />
      <StyledTextInput placeholder="full name" value={fullName} onChangeText={setFullName} />
      <StyledText text={`customer ID: ${customer?.id ?? 'none yet'}`} />
      {actions.map(([operation, action, isReady]) => (
        <StyledButton
          key={operation}
          title={operation}
          disabled={!isReady}
          onPress={() => {
            // Not awaited: the toast tells that the request was started, not that it succeeded.
            action();
            showToast(operation);
          }}
        />
      ))}
      <Divider />
      <ReponseSection response={response} clearResponse={() => setResponse('')} />
    </ScrollableBackgroundSafeAreaView>
  );
}

function ReponseSection({ response, clearResponse }: { response: string; clearResponse: () => void }) {
  const showToast = useShowToast();
  return (
    <>
      <TextButton
        text="copy to clipboard"
        onClicked={() => void setStringAsync(response).then(() => showToast('copied to clipboard'))}
      />
      <TextButton text="clear reponse" onClicked={clearResponse} />
      <StyledText text={response} />
    </>
  );
}
