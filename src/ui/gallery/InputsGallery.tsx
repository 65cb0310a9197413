import { useRef, useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { AmountInput } from '@/ui/input/AmountInput';
import { InputFrame } from '@/ui/input/InputFrame';
import { TextField } from '@/ui/input/TextField';
import { TextInputView } from '@/ui/input/TextInputView';
import { LocalizableAmountInput } from '@/ui/numbers/LocalizableAmountInput';
import { Text } from '@/ui/text/Text';

export function InputsGallery() {
  const [fee, setFee] = useState('1.5');
  const [amount, setAmount] = useState('');
  const [address, setAddress] = useState('');
  const [password, setPassword] = useState('tresor');
  const resetSelection = useRef<() => void>(undefined);
  const payAll = () => {
    setAmount('1234567.12345678');
    resetSelection.current?.();
  };
  return (
    <View style={{ gap: 16 }}>
      <TextInputView titleKey="cmm_address" field="address" value={address} onTextChange={setAddress} />
      <TextField
        label="Password"
        value={password}
        onChangeText={setPassword}
        error="Wrong password. Try again."
        secureTextEntry
      />
      <TextField label="Name" placeholder="How you call it" />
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
