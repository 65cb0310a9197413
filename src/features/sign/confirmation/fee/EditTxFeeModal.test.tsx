/*
 * Types fees into the editors and checks what they hand on when the apply button is pressed. The
 * first test renders the plain amount view by itself. The others mount a chain's editor through
 * openEditor, with a wallet from WalletFactory, and read the result from the setFeeInfo mock it
 * returns.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { FeeAccessibility } from '@/chains/wallet/kinds';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { EditAptosTxFeeModal } from '../../chains/aptos';
import { EditBtcTxFeeView } from '../../chains/bitcoin';
import { EditEvmTxFeeView } from '../../chains/ethereum';
import type { FeeEditorProps } from '../../chains/feeEditors';
import { EditKaspaTxFeeModal } from '../../chains/kaspa';
import { EditTxFeeView } from './EditTxFeeModal';

beforeAll(prepareDatabase);

test('a typed fee has at most the coin’s decimals, and is no less than the network takes', () => {
  const onApply = vi.fn();
  render(
    <Provider store={store}>
      <EditTxFeeView
        coinType={CoinType.XRP}
        symbol="XRP"
        txFee="0.000012"
        leastFee="0.00001"
        onApply={onApply}
        onClose={() => {}}
      />
    </Provider>,
  );
  const field = screen.getByLabelText('Fee');
  // Below the least fee of 0.00001, so the message shows and a press on the button has no effect.
  fireEvent.change(field, { target: { value: '0.000009' } });
  screen.getByText('The network doesn’t take a fee this low.');
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(onApply).not.toHaveBeenCalled();
  fireEvent.change(field, { target: { value: '0.000015' } });
  // XRP has six decimals and this text has seven, so the view ignores the change and 0.000015
  // remains to be applied.
  fireEvent.change(field, { target: { value: '0.0000155' } });
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(onApply).toHaveBeenCalledWith('0.000015');
});

/**
 * Mounts an editor that is open from the start and stays mounted, as setVisible does nothing here.
 * The coin of rawData decides both the wallet and the editor's coinType, so the two can't differ.
 */
function openEditor(
  Editor: ComponentType<FeeEditorProps>,
  rawData: RawData,
  fee: TxFee,
  cardId = 'QDU0000001',
) {
  const setFeeInfo = vi.fn();
  renderOnPhone(
    <Provider store={store}>
      <OverlayHost>
        <Editor
          {...{ coinType: rawData.coinType, fee, rawData, setFeeInfo }}
          wallet={WalletFactory.createWallet(rawData.coinType, cardId)}
          visible
          setVisible={() => {}}
          feeAccessibility={FeeAccessibility.BASED}
        />
      </OverlayHost>
    </Provider>,
  );
  return setFeeInfo;
}

/**
 * Waits until the field is there, so it has to be awaited before the button is looked up.
 */
const type = async (value: string) =>
  fireEvent.change(await screen.findByLabelText('Fee'), { target: { value } });

test('on Aptos, a typed fee is rounded to a whole gas price, which is signed', async () => {
  const fee = { amount: '0.002', symbol: 'APT', gasLimit: '2000' };
  const rawData = { coinType: CoinType.APTOS, fromAddress: '', toAddress: '', amount: '1' };
  const setFeeInfo = openEditor(EditAptosTxFeeModal, rawData, fee);
  // 0.00215 APT is 215000 of the smallest unit. Over a gas limit of 2000 that is 107.5 each, which
  // is rounded up to 108, and 108 × 2000 gives 0.00216.
  await type('0.00215');
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(setFeeInfo).toHaveBeenCalledWith({ ...fee, amount: '0.00216' });
});

test('on Kaspa, a typed fee is no less than nodes take, and includes change that would be too small', async () => {
  const address = 'kaspa:qqd6e65yefepe9wk0m9vuxdufxd80sphy67gwwd0vdaumzdt4tc9s3qt0lqeh';
  const utxos = [{ address, txId: 'ab', output_no: '0', value: '100000000', script_hex: '' }];
  const fee = { amount: '0.002036', symbol: 'KAS', feeRate: '0.000001', utxos, selectedUtxos: utxos };
  const rawData = { coinType: CoinType.KAS, fromAddress: address, toAddress: address, amount: '0.7' };
  const setFeeInfo = openEditor(EditKaspaTxFeeModal, rawData, fee);
  // Less than the estimate of 0.002036, which is a mass of 2036 at the rate of 0.000001, so it
  // can't be applied.
  await type('0.002');
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(setFeeInfo).not.toHaveBeenCalled();
  // The output holds 1 KAS. After 0.7 and a fee of 0.15, the change would be 0.15, which is too
  // small here and goes to the fee: 0.3 in all. The expected rate spreads this over a mass of
  // about 1624, less than the 2036 above.
  await type('0.15');
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(setFeeInfo).toHaveBeenCalledWith({ ...fee, amount: '0.3', feeRate: '0.00018472' });
});

test('“Speed up” offers a whole fee rate, and not one that the editor then says is less', async () => {
  const address = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';
  const utxos = [{ address, txId: 'ab', output_no: '0', value: '100000000', script_hex: '' }];
  const fee = { amount: '0.00000913', symbol: 'BTC', feeRate: '0.0000000642', utxos, selectedUtxos: utxos };
  const rawData = { coinType: CoinType.BTC84, fromAddress: address, toAddress: address, amount: '0.7' };
  const setFeeInfo = openEditor(EditBtcTxFeeView, rawData, fee);
  // The estimate is 6.42 satoshis per byte. Rounded to 6 it would be below the current rate, so
  // the field starts at 7, which is 0.00000007 BTC.
  expect(await screen.findByLabelText('Fee rate')).toHaveProperty('value', '7');
  fireEvent.click(screen.getByTestId('apply_fee'));
  expect(setFeeInfo).toHaveBeenCalledWith(expect.objectContaining({ feeRate: '0.00000007' }));
});

// 0.00126 ETH over 21000 gas is 60 gwei, twice the estimate. The card ID decides which price takes
// it: gasPrice in the first case, maxFeePerGas in the second, where gasPrice has to stay at 30
// gwei.
test.each([
  ['QDM0000001', { gasPrice: '60000000000' }],
  ['QDU0000001', { maxFeePerGas: '60000000000', gasPrice: '30000000000' }],
])(
  'on Ethereum, a typed fee is the one that %s signs, whichever wallet is open',
  async (cardId, expected) => {
    const prices = {
      gasPrice: '30000000000',
      maxFeePerGas: '30000000000',
      maxPriorityFeePerGas: '1000000000',
    };
    const fee = { amount: '0.00063', symbol: 'ETH', gasLimit: '21000', ...prices };
    const rawData = { coinType: CoinType.ETH, fromAddress: '', toAddress: '', amount: '1' };
    const setFeeInfo = openEditor(EditEvmTxFeeView, rawData, fee, cardId);
    await type('0.00126');
    fireEvent.click(screen.getByTestId('apply_fee'));
    // If nothing was applied, edited is undefined and the next line throws, so the test can't pass
    // by accident.
    const [edited] = setFeeInfo.mock.calls[0] ?? [];
    // Compared as numbers, so a price may be written in decimal or in hex.
    for (const [name, price] of Object.entries(expected)) expect(BigInt(edited[name])).toBe(BigInt(price));
  },
);
