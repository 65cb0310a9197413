/*
 * Shows the amount field with a fixed balance and a slow search for the maximum. The text lives in
 * local state, which `useAmountWish` reads and writes, and the error and the worth are derived
 * from it on each render.
 */
import { useState } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { AmountField } from '@/ui/amount/AmountField';
import { useAmountWish } from '@/ui/amount/useAmountWish';
import { Text } from '@/ui/text/Text';
import { delay } from '@/utils/delay';

const BALANCE = '12.5';
const FEE = 0.0021;

/** Long enough to see how the field waits. */
const findMaximum = async () => {
  await delay(2000);
  // 12.5 - 0.0021 gives "12.4979".
  return String(Number(BALANCE) - FEE);
};

export function AmountGallery() {
  const [amount, setAmount] = useState('');
  const wish = useAmountWish([amount, setAmount], { balance: BALANCE, decimals: 18, findMaximum });
  // An empty text counts as 0, and the exact balance of 12.5 is still allowed.
  const isTooMuch = Number(amount) > Number(BALANCE);
  return (
    <AmountField
      title="Stake"
      titleEnd={
        <Text variant="support" color="text3" numeric>
          {`${BALANCE} ETH`}
        </Text>
      }
      coin={{ coinType: CoinType.ETH, symbol: 'ETH' }}
      decimals={18}
      {...wish.field}
      isInvalid={isTooMuch}
      error={isTooMuch ? `This address holds ${BALANCE} ETH.` : undefined}
      worthText={amount && `≈ $ ${(Number(amount) * 3140.5).toFixed(2)}`}
    />
  );
}
