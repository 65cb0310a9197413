/**
 * Another wallet that watches the card's account and asks it to sign by QR codes. The library that such wallets use
 * plays its part.
 */
import { CryptoHDKey, DataType, ETHSignature, EthSignRequest } from '@keystonehq/bc-ur-registry-eth';
import { URDecoder, UREncoder } from '@ngraveio/bc-ur';
import { HDNodeWallet, recoverAddress, Signature, Transaction } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { etherOf, newAddress } from './support/ethereum';
import { closeBrowser, openPhone, openTab, pressButton } from './support/phone';
import { picture } from './support/picture';
import { readQrCode } from './support/qrCode';
import { addSetUpCard, pressCard, readQuestion } from './support/setUpCard';
import { confirm, confirmButton } from './support/softwareWallet';

afterAll(closeBrowser);

/**
 * Enters a code as text, in place of the camera. `last()` picks the field that comes last in the
 * page, should there be several.
 */
async function scan(page: Page, text: string): Promise<void> {
  await page.getByTestId('scan_text').last().fill(text);
  await pressButton(page, 'Use this');
}

// The codes go both ways: the account from the card's wallet to the other one, the request back,
// and the signature out again. The other wallet is played by the test, which keeps `account` and
// `transaction` between these steps.
test('another phone learns the account, and has a payment signed that it sends itself', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, context } = phone;
  const { address } = await addSetUpCard(page, [
    { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH', decimals: 18 },
  ]);
  await phone.services.fund({ chain: 'ETH', address, amount: '1' });
  await page.reload();
  await page.getByTestId('wallet_send_btn').waitFor();
  await openTab(page, 'Explore');
  await page.getByTestId('marketplace_metamask').click();
  await page.getByTestId('qrLink_sync').waitFor();
  await picture(page, 'qr-main');
  await page.getByTestId('qrLink_sync').click();
  // Waits until the code is drawn, takes it from the screen and decodes it. The text is put in
  // lower case, so it doesn't matter in which case the page writes it. It has to be a code of a
  // single part, which is enough for an account and for a signature.
  const readCode = async () => {
    const code = page.getByTestId('qrLink_code').last();
    await code.locator('svg').waitFor();
    return URDecoder.decode((await readQrCode(context, code)).toLowerCase());
  };
  const account = CryptoHDKey.fromCBOR((await readCode()).cbor);
  await picture(page, 'qr-sync');
  // The other wallet gets only the public key of the account. The last two steps, 0/0, can be
  // derived from it without a private key, and they must lead to the card's own address.
  expect(HDNodeWallet.fromExtendedKey(account.getBip32Key()).derivePath('0/0').address).toBe(address);
  await page.getByTestId('qrLink_done').last().click();

  await page.getByTestId('qrLink_scan').click();
  // An ordinary link is refused, and the scanner stays open for the request that follows.
  await scan(page, 'https://dexter.example');
  await page.getByText(/This code isn’t a request for this card/).waitFor();
  const recipient = newAddress();
  // The value is 10^16 wei, which the card must show as 0.01 ETH. The fee is at most 21,000 × 100
  // gwei = 0.0021 ETH, which the funded 1 ETH covers.
  const transaction = Transaction.from({
    type: 2,
    chainId: 1,
    nonce: 0,
    to: recipient,
    value: 10n ** 16n,
    gasLimit: 21_000,
    maxFeePerGas: 100n * 10n ** 9n,
    maxPriorityFeePerGas: 10n ** 9n,
  });
  // The bytes go in without their "0x". The fingerprint and the path name the key that is to sign;
  // they come from the account that was synced, so the wallet can tell that the request is for
  // this card.
  const request = EthSignRequest.constructETHRequest(
    Buffer.from(transaction.unsignedSerialized.slice(2), 'hex'),
    DataType.typedTransaction,
    "m/44'/60'/0'/0/0",
    account.getOrigin().getSourceFingerprint().toString('hex'),
    '9b1deb4d-3b7d-4bad-9bdd-2b0d7b3dcb6d',
    1,
    address,
  );
  // With at most 60 bytes in a fragment, the request doesn't fit into one code, so the scanner has
  // to collect several.
  const encoder = new UREncoder(request.toUR() as never, 60);
  // The other wallet shows its code in parts, until the camera has enough of them.
  const camera = page.getByTestId('scan_text').last();
  const begun = Date.now();
  while ((await camera.isVisible()) && Date.now() - begun < 20_000) {
    // The encoder never runs out of parts, so the loop ends when the scanner closes, or after 20
    // seconds. The field may vanish between the check and the typing; that error is ignored, as
    // the next check ends the loop. If the parts were never enough, the wait for the button below
    // fails.
    await camera.fill(encoder.nextPart(), { timeout: 2000 }).catch(() => {});
    await camera.press('Enter', { timeout: 2000 }).catch(() => {});
  }
  await picture(page, 'qr-read');
  await confirmButton(page).waitFor();
  await picture(page, 'qr-sign');
  await confirm(page);
  expect(await readQuestion(page)).toEqual(['0.01 ETH', `to ${recipient}`]);
  await pressCard(page, 'press');

  await page.getByText('Signed', { exact: true }).waitFor();
  await picture(page, 'qr-signed');
  const signature = ETHSignature.fromCBOR((await readCode()).cbor)
    .getSignature()
    .toString('hex');
  // The signature is one row of hex digits: 64 for r, 64 for s, and the rest for the parity, where
  // "00" gives 0 and "01" gives 1, as a transaction of type 2 wants it.
  transaction.signature = Signature.from({
    r: `0x${signature.slice(0, 64)}`,
    s: `0x${signature.slice(64, 128)}`,
    yParity: Number(signature.slice(128)) as 0 | 1,
  });
  // Recovering the signer from the hash of the unsigned transaction proves both that the card
  // signed and that it signed exactly this payment.
  expect(recoverAddress(transaction.unsignedHash, transaction.signature)).toBe(address);
  // The wallet only signs. Nothing may have reached the recipient, as sending is up to the other
  // wallet.
  expect(await etherOf(phone, recipient)).toBe(0n);
  await page.getByTestId('qrLink_done').last().click();
  await page.getByTestId('qrLink_scan').waitFor();
  expect(phone.errors).toEqual([]);
  await phone.close();
});
