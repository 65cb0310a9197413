/*
 * Checks the sentence above the payment button: the amount, and whether its value in dollars is
 * added. The price table is filled once with a price for ETH alone, and each case renders the view
 * with the same bill but another coin or signing state.
 */
import { screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { WalletConnectPayView } from './WalletConnectPayView';

beforeAll(async () => {
  // The repository writes to the database, so this has to finish first.
  await prepareDatabase();
  getCoinPriceRepository().createOrUpdateCoinPrices([
    {
      coinType: CoinType.ETH,
      exchangeRate: '3482',
      usdRateStatus: UsdRateStatus.HaveData,
      assetTags: [],
    },
  ]);
});

// The first case gets 0.05 × 3482 = 174.1, shown as 174.10. BASE has no price here, so the same
// amount appears without a value. A plain string must match the whole text of an element, a
// pattern only a part of it.
test.each([
  [CoinType.ETH, undefined, 'You pay 0.05 ETH (≈ $ 174.10), plus the network fee'],
  [CoinType.BASE, undefined, 'You pay 0.05 ETH, plus the network fee'],
  // Today's price isn't that day's.
  [CoinType.ETH, 'sent', /has already sent 0.05 ETH\./],
  [CoinType.ETH, 'unclear', /a payment of 0.05 ETH\./],
] as const)('a bill of 0.05 ether, in %s, signed before: %s', (coinType, signedBefore, expected) => {
  const idle = () => {};
  renderOnPhone(
    <WithStore>
      <WalletConnectPayView
        merchantInfo={{
          name: 'Corner Café',
          iconUri: '',
          paymentAmount: '174.1',
          paymentDecimals: 2,
          paymentSymbol: 'USD',
          hasPaymentOptions: true,
        }}
        paymentOptions={[]}
        selectedPayment={{ coinType, cryptoAmount: '0.05', cryptoSymbol: 'ETH' }}
        isLoading={false}
        hasFailed={false}
        isBusy={false}
        isLocked={false}
        signedBefore={signedBefore}
        isAllowanceAwaited={false}
        onRetry={idle}
        setSelectedOptionId={idle}
        onPressBack={idle}
        onPressAddCoin={idle}
        onPressConfirm={idle}
        onPressInfoRequiredIcon={idle}
      />
    </WithStore>,
  );
  // `getByText` throws by itself if no element or more than one matches.
  expect(screen.getByText(expected)).toBeTruthy();
});
