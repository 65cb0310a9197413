/*
 * Renders `TokenListView` without coins, first in the coins' place and then with the list of
 * another tab, and looks for the footer in both.
 */
import { screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { WithStore } from '@/state/testing';
import { WalletTab } from '@/ui/tabs/useTabItems';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { COMING } from '../tabs/WalletTabSource';
import { TokenListView } from './TokenListView';

test('announcements stand below the coins’ place, also for guests, and on no other tab', () => {
  const list = (tab?: WalletTab) => (
    <WithStore>
      <TokenListView
        walletItems={[]}
        headerElement={<Text>$ 0.00</Text>}
        emptyElement={<Text>No wallet yet</Text>}
        footerElement={<Text>Sui is here</Text>}
        shownTab={tab && { ...COMING, tab }}
        fiatSymbol="$"
        onPressAddress={() => {}}
        onPressDeprecatedCoin={() => {}}
        onScroll={() => {}}
        getHeaderHeight={() => 0}
      />
    </WithStore>
  );
  // Comparing the whole text also checks the order: header, empty element, footer, and each of
  // them once.
  const { container, rerender } = renderOnPhone(list());
  expect(container.textContent).toBe('$ 0.00No wallet yetSui is here');
  // `COMING` brings no footer, and the coins' footer must not fill the gap.
  rerender(list(WalletTab.NFT));
  expect(screen.queryByText('Sui is here')).toBeNull();
});
