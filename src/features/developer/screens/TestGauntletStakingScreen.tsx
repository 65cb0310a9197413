/*
 * Sets two developer overrides for Gauntlet staking in the key-value store: a switch that drops
 * the minimum amount, and a request deadline in minutes. The staking code isn't called from here;
 * the stored keys are the only link to it.
 */
import { useState } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import {
  GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY,
  GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY,
} from '@/services/staking/developerSwitches';
import {
  Divider,
  ScrollableBackgroundSafeAreaView,
  StyledButton,
  StyledText,
  StyledTextInput,
  StyledTitle,
} from '../kit';
import { SwitchButton } from './SwitchButton';

export function TestGauntletStakingScreen() {
  // Read from the store only on the first render; afterwards the state mirrors what store writes.
  const [minutes, setMinutes] = useState(
    () => getMmkv().getString(GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY) ?? '',
  );
  // Saves on every keystroke, without a confirm button: typing 15 stores '1' and then '15'. The
  // text isn't parsed or checked, and clearing stores an empty string rather than deleting the
  // key.
  const store = (text: string) => {
    getMmkv().set(GAUNTLET_TEST_REQUEST_DEADLINE_MINUTES_KEY, text);
    setMinutes(text);
  };
  return (
    <ScrollableBackgroundSafeAreaView title="Test Gauntlet Staking">
      <StyledTitle title="Min Stake Amount" />
      <StyledText text="開了之後金額輸入頁不再顯示也不再檢查最低存入金額，可以輸入任意數量的 USDC。" />
      <SwitchButton label="No Min Stake Amount" storageKey={GAUNTLET_TEST_MIN_STAKE_AMOUNT_IS_ZERO_KEY} />
      <Divider />
      <StyledTitle title="Request Deadline" />
      <StyledText
        text={
          '存入／贖回請求的有效期，單位分鐘。留空或填 0 就照後端給的走（正式值）。\n' +
          '填了之後 App 會在拿到 calldata 之後、送去簽之前把裡面的 deadline 換掉 —— 只影響 requestDeposit／requestRedeem，approve 與退款不受影響。'
        }
      />
      <StyledTextInput
        placeholder="Minutes"
        value={minutes}
        onChangeText={store}
        keyboardType="numeric"
        testID="gauntlet_minutes"
      />
      <StyledButton title="Clear Deadline Override" onPress={() => store('')} />
      <Divider />
    </ScrollableBackgroundSafeAreaView>
  );
}
