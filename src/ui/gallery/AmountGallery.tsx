import { useState } from 'react';
import { CoinType } from '@/coins/coinType.table';
import { AmountField } from '@/ui/amount/AmountField';
import { Text } from '@/ui/text/Text';

const BALANCE = 12.5;

export function AmountGallery() {
  const [amount, setAmount] = useState('');
  const isTooMuch = Number(amount) > BALANCE;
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
      value={amount}
      onChange={setAmount}
      isInvalid={isTooMuch}
      error={isTooMuch ? `This address holds ${BALANCE} ETH.` : undefined}
      worthText={amount && `≈ $ ${(Number(amount) * 3140.5).toFixed(2)}`}
      onPressShare={share => setAmount(String(BALANCE * share))}
    />
  );
}
