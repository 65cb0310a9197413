import { fireEvent, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { RECIPIENT, SENDER } from '@/features/sign/confirmation/gallery/requests';
import { api, confirm, keys, prepareSigning, renderInApp } from '@/features/sign/testing';
import type { PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { AddressIndexLoader } from './accounts';
import { useActionSigner } from './useActionSigner';

/** This package needs native modules. */
vi.mock('expo-image', () => ({ Image: () => null }));

beforeAll(prepareSigning);

const option: PaymentOption = {
  id: 'ether',
  account: `eip155:1:${SENDER}`,
  amount: {
    unit: 'caip19/eip155:1/slip44:60',
    value: '10000000000000000',
    display: { assetSymbol: 'ETH', assetName: 'Ether', decimals: 18 },
  },
  etaS: 5,
  actions: [],
};
const response = { paymentId: 'pay_1', options: [option] };
const params = JSON.stringify([{ from: SENDER, to: RECIPIENT, value: '0x2386f26fc10000' }]);
const action = { walletRpc: { chainId: 'eip155:1', method: 'eth_sendTransaction', params } };

interface Signer {
  current?: ReturnType<typeof useActionSigner>;
}

function Shop({ signer }: { signer: Signer }) {
  signer.current = useActionSigner(response, 'Corner Café');
  return signer.current.element;
}

test('a payment with an unknown result counts as sent: the service looks for it', async () => {
  vi.spyOn(AddressIndexLoader, 'getAddressIndex').mockReturnValue(4);
  vi.spyOn(keys, 'signData').mockResolvedValue('0xpaid');
  vi.spyOn(api, 'sendTransaction').mockRejectedValue(new Error('timeout'));
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xlost' });
  const signer: Signer = {};
  renderInApp(<Shop signer={signer} />);
  const onSigned = vi.fn();
  const answer = signer.current?.signTx(action as never, option, undefined, onSigned);
  await confirm();
  fireEvent.click(await screen.findByText('Close'));
  expect(onSigned.mock.calls).toEqual([['0xlost']]);
  expect(await answer).toEqual({ result: '0xlost', isPaid: true });
});

test('the amount of an authorisation stands above its data, in the units of the coin', async () => {
  const USDC = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';
  const uint = (name: string) => ({ name, type: 'uint256' });
  const data = {
    types: {
      EIP712Domain: [{ name: 'verifyingContract', type: 'address' }],
      TransferWithAuthorization: [
        { name: 'from', type: 'address' },
        { name: 'to', type: 'address' },
        uint('value'),
      ],
    },
    primaryType: 'TransferWithAuthorization',
    domain: { verifyingContract: USDC },
    message: { from: SENDER, to: RECIPIENT, value: '12500000' },
  };
  const walletRpc = {
    chainId: 'eip155:1',
    method: 'eth_signTypedData_v4',
    params: JSON.stringify([SENDER, JSON.stringify(data)]),
  };
  const amount = {
    unit: `caip19/eip155:1/erc20:${USDC}`,
    value: '12500000',
    display: { assetSymbol: 'USDC', assetName: 'USD Coin', decimals: 6 },
  };
  const signer: Signer = {};
  renderInApp(<Shop signer={signer} />);
  const signed = signer.current?.signTx({ walletRpc } as never, { ...option, amount }, undefined, vi.fn());
  signed?.catch(() => {});
  await screen.findByText('12.5 USDC');
});
