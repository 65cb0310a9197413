/*
 * Renders the details sheet with one sender and one recipient, and checks that each address gets
 * the wording for its side.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { CoinType } from '@/coins/coinType.table';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { TxPreviewDetailsModalView } from './TxPreviewDetailsModalView';

/**
 * In mixed case, while its key in the changes is in lower case. The sheet has to match the two
 * regardless of case.
 */
const OWN = '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266';
const OTHER = '0x70997970c51812dc3a010c7d01b50e0d17dc79c8';

const change = (transactionType: AssetChangeType) => [
  {
    coinType: CoinType.ETH,
    tokenType: TokenType.Coin,
    amountInfo: { amount: '0.25', symbol: 'ETH' },
    transactionType,
  },
];

test('amounts that others receive aren’t shown as received by the user', async () => {
  renderOnPhone(
    <WithStore>
      <TxPreviewDetailsModalView
        visible
        onClose={() => {}}
        signer={{ address: OWN, label: 'Ethereum 1' }}
        itemsByAddress={{
          // Simulations return addresses in lower case.
          [OWN.toLowerCase()]: change(AssetChangeType.Send),
          [OTHER]: change(AssetChangeType.Receive),
        }}
      />
    </WithStore>,
  );
  // Waits for the dialog, because the sheet may not be there right after rendering.
  const sheet = await screen.findByRole('dialog');
  // The own section carries the wallet's label and "You send". The other one has no known name, so
  // it shows the shortened address, which contains an invisible word joiner (U+2060), and then
  // "Receives" without "You".
  expect(sheet.textContent).toMatch(/Ethereum 1You send.*0x709979…\u2060dc79c8Receives/);
});
