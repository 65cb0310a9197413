/*
 * Shows the text, password, fee and amount inputs on one page, bound to React state held here.
 * What is typed leaves an input through its change callback, is stored as a string, and comes back
 * as the value on the next render. Fee and amount are also printed as plain text with test IDs, so
 * the stored string can be compared with what the input displays.
 */
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { AmountInput } from '@/ui/input/AmountInput';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { InputFrame } from '@/ui/input/InputFrame';
import { PasswordTextInput } from '@/ui/input/PasswordTextInput';
import { TextField } from '@/ui/input/TextField';
import { TextInputView } from '@/ui/input/TextInputView';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { Text } from '@/ui/text/Text';

export function InputsGallery() {
  const [fee, setFee] = useState('1.5');
  const [amount, setAmount] = useState('');
  const [address, setAddress] = useState('');
  // The error depends on length: 8 UTF-16 units pass, the ninth brings up the message.
  const [name, setName] = useState('');
  // One character off from the 'tresor' that this page accepts, so the error state shows at once.
  // Deleting the 1 clears the red field and the message together, as both compare the same string.
  const [password, setPassword] = useState('tresor1');
  const [isPasswordShown, setIsPasswordShown] = useState(false);
  const resetSelection = useRef<() => void>(undefined);
  // Changes the amount without typing. The state update is only scheduled here, so the reset runs
  // before the new amount is rendered; the optional call does nothing while no function is in the
  // ref.
  const payAll = () => {
    setAmount('1234567.12345678');
    resetSelection.current?.();
  };
  return (
    <View style={{ gap: 16 }}>
      <TextInputView titleKey="cmm_address" field="address" value={address} onTextChange={setAddress} />
      <View style={{ gap: 8 }}>
        <PasswordTextInput
          label="Password"
          value={password}
          onTextChanged={setPassword}
          isPasswordVisible={isPasswordShown}
          setIsPasswordVisible={setIsPasswordShown}
          isInvalid={password !== 'tresor'}
        />
        <ErrorMessageText message={password === 'tresor' ? '' : 'Wrong password. Try again.'} />
      </View>
      <TextField
        label="Name"
        placeholder="How you call it"
        value={name}
        onChangeText={setName}
        error={name.length > 8 ? 'Eight letters at most.' : ''}
      />
      <TextField label="Network" value="Ethereum" disabled />
      <InputFrame label="Network fee" end={<Text color="text3">gwei</Text>}>
        {input => (
          <LocalizableAmountInput
            {...input}
            value={fee}
            onChangeText={setFee}
            inputMode="decimal"
            testID="fee_input"
          />
        )}
      </InputFrame>
      <Text testID="fee_value">{fee}</Text>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
        <TextButton text="MAX" onClicked={payAll} />
        <AmountInput
          label="Amount"
          amount={amount}
          setAmount={setAmount}
          resetSelectionRef={resetSelection}
        />
      </View>
      <Text testID="amount_value">{amount}</Text>
    </View>
  );
}
