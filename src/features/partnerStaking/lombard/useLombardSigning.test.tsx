/*
 * Renders `useLombardSigning` in a small component and calls its methods from outside, as a page
 * would. One test covers the limit on the fee, the other the moment from which a contract call
 * counts as sent.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { ServiceAction } from '@/chains/wallet/stakeAction';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { api, confirm, keys, prepareSigning, renderInApp } from '@/features/sign/testing';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { useLombardSigning } from './useLombardSigning';

beforeAll(prepareSigning);

/**
 * Carries the hook's result out of the component, because hooks only run while rendering.
 */
interface Handle {
  current?: ReturnType<typeof useLombardSigning>;
}

function Caller({ signing }: { signing: Handle }) {
  // Set again on each render, so the tests call the latest methods.
  signing.current = useLombardSigning(ServiceAction.UNSTAKING);
  return signing.current.element;
}

const OWNER = AddressEntityFactory.createAddressEntity(
  CoinType.ETH,
  0,
  '0x9858EfFD232B4033E47d90003D41EC34EcaEda94',
);

test('no signature is asked for when the fee takes most of the Bitcoin', async () => {
  const signing: Handle = {};
  renderInApp(<Caller signing={signing} />);
  // For example, if the fee is in satoshis instead of BTC.
  await expect(signing.current?.authoriseFee(OWNER, '1200', '0.1')).rejects.toThrow('1200 BTC');
  // Just over the limit: twice 0.0501 is 0.1002, more than 0.1. A fee of 0.05 would pass, as
  // exactly half is allowed.
  await expect(signing.current?.authoriseFee(OWNER, '0.0501', '0.1')).rejects.toThrow('0.0501 BTC');
});

test('a transaction counts as sent when its result is closed before it is mined', async () => {
  vi.spyOn(keys, 'signData').mockResolvedValue('0xsigned');
  vi.spyOn(api, 'sendTransaction').mockResolvedValue('0x1');
  // This promise never settles, so the transaction stays unmined for the whole test.
  vi.spyOn(api, 'waitUntilMined').mockReturnValue(new Promise(() => {}));
  const signing: Handle = {};
  renderInApp(<Caller signing={signing} />);
  const note = { onTxSent: vi.fn(), onTxUnsent: vi.fn() };
  let answer: Promise<unknown> | undefined;
  // The answer is kept and not awaited here, as it only comes after the confirmation and the
  // closing below.
  act(() => {
    answer = signing.current?.callContract(
      OWNER,
      getLombardClient().buildClaim('5120', '00'),
      '0.05 BTC',
      note,
    );
  });
  await confirm();
  fireEvent.click(await screen.findByText('Close', {}, { timeout: 5000 }));
  // True despite the missing block, so that a caller doesn't offer to send it again.
  expect(await answer).toBe(true);
  expect(note.onTxSent).toHaveBeenCalledWith('0x1');
});
