/*
 * Checks that a Cardano token goes by its contract only if two things come together: it has the
 * symbol ADA and no supported price. The second and third case each change one of these, and the
 * name must then stay as it is.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { CoinItem } from './CoinItem';

test.each([
  ['ADA', UsdRateStatus.NotSupported, true],
  ['ADA', UsdRateStatus.HaveData, false],
  ['PUNKY', UsdRateStatus.NotSupported, false],
])(
  'a stranger’s token on Cardano, %s, price %s, goes by its contract: %s',
  (symbol, usdRateStatus, isCopy) => {
    // The id starts with `ab` 28 times, so the contract can be recognised below by `ababab…`.
    const walletItem = {
      coinType: buildAdaTokenCoinType(`${'ab'.repeat(28)}414441`),
      coinName: 'Cardano',
      symbol,
      addresses: [],
      balance: '5000',
      usdRateStatus,
      assetTags: [],
    };
    renderOnPhone(
      <WithStore>
        <CoinItem
          walletItem={walletItem}
          onPress={() => {}}
          isShowAddress={false}
          fiatSymbol="$"
          shouldHideAsset={false}
        />
      </WithStore>,
    );
    expect(!!screen.queryByText(/^ababab…/)).toBe(isCopy);
  },
);
