/*
 * Checks the verifier against a simulated card behind the real card service and command layer, so
 * failures start as a refused command or a lost link and not as stubbed methods. The table covers
 * rejections of the full check, and the last test covers the ID check with and without leave to
 * ignore an unreadable ID.
 */
import { createSimulatedCard, type Mishap } from 'simulators/card/card';
import { knownApp, pairedRegisters, walletRegisters } from 'simulators/card/prepared';
import type { Registers } from 'simulators/card/state';
import { expect, test, vi } from 'vitest';
import { createTestRealm } from '@/database/testing';
import { SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { CardType } from '@/utils/cardId';
import { ApduManager } from '../services/apduManager';
import { CardService } from '../services/cardService';
import { ConnectedCardVerifier } from './connectedCardVerifier';

const realm = await createTestRealm();
// Vitest hoists this call above the imports, so `realm` may only be read inside the arrow
// function, once it is set.
vi.mock('@/database/getRealm', async original => ({ ...(await original<object>()), getRealm: () => realm }));

/** A Ro card, one of whose commands goes wrong. */
function verifierOf(main: Registers, command?: string, mishap?: Mishap): ConnectedCardVerifier {
  const card = createSimulatedCard('Ro', { state: { main } });
  // Without a `command` no name matches, and the card works normally.
  card.interfere = name => (name === command ? mishap : undefined);
  const transport = card.connect();
  const keys = { publicKey: knownApp.appPublicKey, privateKey: knownApp.appPrivateKey };
  return new ConnectedCardVerifier(
    new CardService(CardType.RO, new ApduManager({ getTransport: () => transport }, async () => keys)),
  );
}

const BACKUP = 'CHECK_REGISTER_BACKUP';

// The ID is compared before the wallet is looked at. A refused backup check counts as no backup,
// so the missing wallet is reported, while a lost link is passed on as it is.
test.each<[string, ConnectedCardVerifier, string | undefined, object]>([
  ['another card', verifierOf(walletRegisters), 'QDR0000002', { specifiedCardId: 'QDR0000002' }],
  [
    'a blank card without a backup area',
    verifierOf(pairedRegisters, BACKUP, { refusal: '6d00' }),
    undefined,
    { name: 'CardHasNoWalletError' },
  ],
  [
    'a blank card that is taken away',
    verifierOf(pairedRegisters, BACKUP, 'lost before'),
    undefined,
    { message: expect.stringContaining('disconnected') },
  ],
])('%s fails the check', async (_, verifier, expectedCardId, failure) => {
  await expect(verifier.verifyCardInfo(expectedCardId)).rejects.toMatchObject(failure);
});

test('a card that can’t tell its ID is accepted only if the caller allows it, and is reported', async () => {
  const report = vi.spyOn(SentryWrapper, 'reportMessage');
  const unreadable = () => verifierOf(walletRegisters, 'GET_CARD_ID', { refusal: '6d00' });
  await expect(unreadable().verifyCardId('QDR0000001')).rejects.toThrow('6d00');
  expect(report).not.toHaveBeenCalled();
  await unreadable().verifyCardId('QDR0000001', { ignoreCardIdReadError: true });
  expect(report).toHaveBeenCalledOnce();
  // The option only forgives a failed read: an ID that was read and differs is still rejected.
  await expect(
    verifierOf(walletRegisters).verifyCardId('QDR0000002', { ignoreCardIdReadError: true }),
  ).rejects.toMatchObject({ specifiedCardId: 'QDR0000002' });
});
