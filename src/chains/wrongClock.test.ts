/** The phone's clock is an hour behind that of the backend and the networks. */
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { HOUR, MINUTE, SECOND } from '@/utils/time';
import { AptosTransferMapper } from './aptos/aptosRawData';
import { openTestWallets, UVO_CARD } from './testing';
import { TonTxMapper } from './ton/tonTxMapper';

/**
 * The replies keep their content, but their Date header runs an hour ahead of the clock these
 * tests run with.
 */
const wallets = openTestWallets((_, reply) => ({
  ...reply,
  headers: { ...reply.headers, Date: new Date(Date.now() + HOUR).toUTCString() },
}));

test('payments are dated by the clock of the network', async () => {
  const { wallet, address: fromAddress } = await wallets.open(UVO_CARD, CoinType.ICX);
  await wallet.getBalance(CoinType.ICX, fromAddress);
  const payment = { coinType: CoinType.ICX, fromAddress, toAddress: `hx${'01'.repeat(20)}`, amount: '1' };
  const fee = await wallet.estimateTxFee(payment);
  const { signed } = await wallets.sign(UVO_CARD, { ...payment, fee });
  // All three become milliseconds. The signed timestamp is divided by 1000; the two expiries are
  // in seconds, and three minutes come off to get back to the time they were made.
  const dates = [
    Number(JSON.parse(signed).timestamp) / 1000,
    TonTxMapper.mapExpireAt() * SECOND - 3 * MINUTE,
    Number(AptosTransferMapper.getExpiration()) * SECOND - 3 * MINUTE,
  ];
  // A minute leaves room for the run itself, while a date taken from the phone's clock would be 60
  // minutes off.
  for (const date of dates) expect(Math.abs(date - Date.now() - HOUR)).toBeLessThan(MINUTE);
});
