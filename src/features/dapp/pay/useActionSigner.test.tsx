/*
 * Renders the signing hook inside the app, with mocked keys, network calls and clock, and drives
 * it through the confirmation as a user would. The tests start a signature through the ref that
 * the small component fills, act on what the screen shows, and then check the promise of signTx.
 * They cover a payment whose sending got no answer, the price shown for typed data, and allowances
 * that stay unmined, are found again or no longer fit.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Interface } from 'ethers';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { ERC20_ABI } from '@/chains/ethereum/abis.table';
import { ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import * as tokenContract from '@/chains/ethereum/tokenContract';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { RECIPIENT, SENDER } from '@/features/sign/confirmation/gallery/requests';
import { api, confirm, keys, prepareSigning, reject, renderInApp } from '@/features/sign/testing';
import { steadyNow } from '@/platform/steadyClock';
import { signedPayments } from '@/services/payments/signedPayments';
import type { PaymentOption } from '@/services/walletConnect/walletConnectPayClient';
import { polling } from '@/utils/polling';
import { DAY, MINUTE } from '@/utils/time';
import { AddressIndexLoader } from './accounts';
import { useActionSigner } from './useActionSigner';

/**
 * Hoisted, because the mock's factory runs before the other code of the module. Raising ahead
 * makes time jump without fake timers, so real polling goes on.
 */
const clock = vi.hoisted(() => ({ ahead: 0 }));
vi.mock('@/platform/steadyClock', () => ({ steadyNow: () => performance.now() + clock.ahead }));

beforeAll(prepareSigning);
beforeEach(() => {
  // A fixed index keeps the tests independent of loaded accounts.
  vi.spyOn(AddressIndexLoader, 'getAddressIndex').mockReturnValue(4);
  // Payments noted by one test would otherwise be found as earlier ones by the next.
  signedPayments.eraseAll();
});

/**
 * 10000000000000000 with 18 decimals is 0.01 ETH, the same amount as 0x2386f26fc10000 in the
 * transaction below. The two have to agree for the payment to be accepted.
 */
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

const USDC = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';
const PERMIT2 = '0x000000000022d473030f116ddee9f6b43ac78ba3';

/**
 * 12500000 with 6 decimals is 12.5 USDC.
 */
const inUsdc: PaymentOption = {
  ...option,
  amount: {
    unit: `caip19/eip155:1/erc20:${USDC}`,
    value: '12500000',
    display: { assetSymbol: 'USDC', assetName: 'USD Coin', decimals: 6 },
  },
};

interface Signer {
  current?: ReturnType<typeof useActionSigner>;
}

/**
 * Writes the hook's newest return value to the ref on each render, so a test calls the current
 * signTx and not one with old state.
 */
function Shop({ signer }: { signer: Signer }) {
  signer.current = useActionSigner(response, 'Corner Café');
  return signer.current.element;
}

test('a payment with an unknown result counts as sent: the service looks for it', async () => {
  vi.spyOn(keys, 'signData').mockResolvedValue('0xpaid');
  // Sending fails without an answer, so the id can only come from readSignedData, which gets it
  // from the signed data.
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
  const signer: Signer = {};
  renderInApp(<Shop signer={signer} />);
  const signed = signer.current?.signTx({ walletRpc } as never, inUsdc, undefined, vi.fn());
  // Nobody answers this confirmation. The handler keeps a later rejection from failing the run as
  // unhandled.
  signed?.catch(() => {});
  await screen.findByText('12.5 USDC');
});

test('an allowance that no block takes is waited for until the price runs out, and before the next one', async () => {
  // The state of the mocked network: while the receipt is null the polling goes on, and allowance
  // is what the token contract answers.
  const chain = { receipt: null as object | null, allowance: 0n };
  vi.spyOn(tokenContract, 'getErc20Contract').mockReturnValue({
    getFunction: () => ({ staticCall: async () => chain.allowance }),
    interface: Interface.from(ERC20_ABI),
  } as never);
  vi.spyOn(keys, 'signData').mockResolvedValue('0xallowed');
  vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xwaiting' });
  vi.spyOn(api, 'sendTransaction').mockResolvedValue('0xwaiting');
  // The long timeout leaves two ways out of the wait: a receipt, or an abort through the handle
  // that the hook passes.
  vi.spyOn(api, 'waitUntilMined').mockImplementation((_rawData, _txId, abort) =>
    polling(async () => chain.receipt, Boolean, { timeout: DAY, interval: 10 }, abort),
  );
  const usdt = getTokenAddress(CoinType.ETH_USDT);
  const data = ERC20EncodeUtils.encodeApprove(PERMIT2, '1');
  const params = JSON.stringify([{ from: SENDER, to: usdt, value: '0x0', data }]);
  const action = { walletRpc: { chainId: 'eip155:1', method: 'eth_sendTransaction', params } };
  const inUsdt = { ...inUsdc, amount: { ...inUsdc.amount, unit: `caip19/eip155:1/erc20:${usdt}` } };
  const signer: Signer = {};
  renderInApp(<Shop signer={signer} />);
  // Each call reads the clock again, so the second attempt gets a fresh minute although the first
  // one's price has run out.
  const pay = () => signer.current?.signTx(action as never, inUsdt, steadyNow() + MINUTE, vi.fn());
  // The expectation is attached before the clock moves, so the rejection has a handler when it
  // comes.
  const ended = expect(pay()).rejects.toThrow('The request has ended');
  fireEvent.click(await screen.findByRole('checkbox'));
  await confirm();
  await screen.findByText(/The next step follows/);
  // The price was set to end one minute after the first call, so this jump puts it in the past at
  // once.
  clock.ahead = MINUTE;
  await ended;
  await screen.findByText(/This price has expired/);
  fireEvent.click(screen.getByText('Close'));

  // The contract would refuse a second one beside it.
  const answer = pay();
  // The flag comes up only after the wait has lasted longer than a second, which is beyond
  // waitFor's default timeout.
  await waitFor(() => expect(signer.current?.isAllowanceAwaited).toBe(true), { timeout: 3000 });
  expect(signer.current?.element).toBeUndefined();
  const token = tokenContract.getErc20Contract(CoinType.ETH_USDT).interface;
  // The receipt's log is what tells whom the earlier approval was for. The amount is 1, as in the
  // encoded call.
  const logOf = (spender: string) => ({ logs: [token.encodeEventLog('Approval', [SENDER, spender, 1])] });
  Object.assign(chain, { receipt: logOf(PERMIT2), allowance: 1n });
  // The id is that of the first transaction: its approval fits, so the action counts as done
  // without another signature. It's no payment, hence isPaid is false.
  expect(await answer).toEqual({ result: '0xwaiting', isPaid: false });
  expect(screen.queryByText('Confirm transaction')).toBeNull();

  // Part of it was taken since, or it was for somebody else.
  for (const [spender, allowance] of [
    [PERMIT2, 2n],
    [RECIPIENT, 1n],
  ] as const) {
    // In the first round the log says 1 but the contract answers 2. In the second the amounts
    // agree, but the spender is another. Neither fits, so the old allowance has to go before a new
    // one is signed.
    Object.assign(chain, { receipt: logOf(spender), allowance });
    pay()?.catch(() => {});
    await screen.findByText(/an old approval has to be revoked/);
    await reject();
  }
});
