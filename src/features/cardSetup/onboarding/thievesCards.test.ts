/**
 * Cards that tell their thief's keys. They repeat the ID and the digest of the owner's card, which anybody near can read, or
 * are counterfeits that are given a phrase.
 */
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { connectAndVerify, connectCard, disconnectCard } from 'card/connection/cardConnection';
import { NotSpecifiedCardIdError, WrongAccountDigestError } from 'card/errors/cardErrors';
import { getCardServiceByCardId, getRoCardService } from 'card/registry';
import { becomeKnownApp, executeTap } from 'card/testing';
import { utils } from 'card-sdk';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, pairedRegisters, thiefsSeeds, walletRegisters } from 'simulators/card/prepared';
import type { CardModel } from 'simulators/card/profiles';
import type { CardState } from 'simulators/card/state';
import { beforeAll, expect, test } from 'vitest';
import { deriveKeysForHardware, readAccounts } from '@/chains/accounts';
import { readMoreAddresses } from '@/chains/cardAddresses';
import { getDefaultCoinTypes, recoverWallets } from '@/chains/recoverWallets';
import { eraseWallet } from '@/chains/walletStores';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { repairHardwareCardFlow } from '@/features/accounts/repair/repairCardState';
import { changePrimaryCardAsync } from '@/features/cardBackups/changePrimaryCard';
import { rederiveAddress } from '@/features/firmware/m/rederiveAddress';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { OnboardMethod, setupActions } from '@/state/setup';
import { getStore } from '@/state/store';
import { WalletMode } from '@/utils/cardId';
import { OnboardCardService } from './onboardCardService';
import { onboardConnectedCard } from './onboardConnectedCard';

const { SOL, XRP } = CoinType;
/**
 * The third entry limits the coins that the card starts with. Where it is missing, ownCard falls
 * back to the default coin types of that card ID.
 */
const CARDS: [cardId: string, model: CardModel, coinTypes?: CoinType[]][] = [
  ['QDU0000001', 'Uvo'],
  // Without an account key.
  ['QDU0000002', 'Uvo', [SOL]],
  ['QDR0000001', 'Ro'],
  ['QDM0000001', 'M'],
];

// Runs once for all tests here, so they share one database and find the cards that earlier tests
// left in it.
beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
});

/** With all that is looked at before the card is used. */
async function reach<T>(cardId: string, action: () => Promise<T>, skipVerify = false): Promise<T> {
  // IDs that start with QDR belong to cards that are held to the phone, so the whole action runs
  // within one tap. The others are connected by a device ID made from the card ID, such as
  // device-qdm0000001 for QDM0000001. skipVerify has an effect on the tap alone.
  if (cardId.startsWith('QDR')) {
    cardsAround.hold(cardId);
    return executeTap(action, { skipVerify });
  }
  await connectAndVerify({ cardId, bleDeviceId: `device-${cardId.toLowerCase()}` }, () => {});
  // Disconnects after a rejection too, because some tests expect a refusal and then reach for a
  // card again.
  return action().finally(disconnectCard);
}

/** A card that this phone knows. */
async function ownCard(cardId: string, model: CardModel, coinTypes = getDefaultCoinTypes(cardId)) {
  const card = cardsAround.add(model, { cardId, main: walletRegisters });
  // Several tests use the same ID, QDU0000001 for example, so the record may be there already.
  if (!getCardRepository().findOneById(cardId)) getCardRepository().create(cardId);
  // Clears what an earlier test stored for this ID before the wallets are created anew below.
  eraseWallet(cardId);
  getCardRepository().markAsOnboarded(cardId, true);
  getStore().dispatch(currentCardActions.cardSwitched(cardId));
  // The keys are read from the real card and become the stored wallets. An impostor that is added
  // later under the same ID is caught because its keys differ from these.
  const accounts = await reach(cardId, () => readAccounts(cardId, coinTypes));
  getWalletRepository().createWallets(cardId, await recoverWallets(cardId, coinTypes, undefined, accounts));
  return card;
}

test.each(CARDS)('%s adds no coin beside its impostor', async (cardId, model, coinTypes) => {
  const card = await ownCard(cardId, model, coinTypes);
  const heard: (string | undefined)[] = [];
  // Notes the name of each command. The void turns the result of push into undefined, which leaves
  // the card's reply as it is.
  card.interfere = name => void heard.push(name);
  const { extendedKeyMap } = await reach(cardId, () => readAccounts(cardId, [XRP]));
  expect(extendedKeyMap[XRP]).toBeTruthy();
  // A known one, and the new one.
  expect(heard.filter(name => name === 'GET_EXT_KEY')).toHaveLength(2);

  // Keeps the state of the real card and changes nothing but the seeds, so the ID and the digest
  // still look right and the derived keys alone give the impostor away.
  cardsAround.add(model, { ...card.state, thiefsSeeds });
  for (const ask of [() => readAccounts(cardId, [XRP]), () => readMoreAddresses(cardId)]) {
    const refusal = { name: 'DeviceChangedError', hasOtherWallet: true };
    await expect(reach<unknown>(cardId, ask)).rejects.toMatchObject(refusal);
  }
});

test.each(['Uvo', 'M'] as const)('a counterfeit %s card that is given a phrase is refused', async model => {
  // The model's first letter makes this QDU0000007 or QDM0000007.
  const cardId = `QD${model[0]}0000007`;
  const bleDeviceId = `device-${cardId.toLowerCase()}`;
  // The method and the chosen card are read from the store during setup, so both have to be there
  // before the card is connected.
  getStore().dispatch(setupActions.userSelectedOnboardMethod(OnboardMethod.AppGenerateSeed));
  getStore().dispatch(setupActions.userPairedBleCard({ cardId, bleDeviceId }));
  const setUp = async (state: Partial<CardState>) => {
    cardsAround.add(model, { cardId, main: pairedRegisters, ...state });
    await connectCard(bleDeviceId);
    await getCardServiceByCardId(cardId).setSeed(await utils.createSeedsHexByMnemonic(knownPhrase));
    await onboardConnectedCard(knownPhrase).finally(disconnectCard);
  };
  // The counterfeit accepts the phrase but answers with keys of other seeds, which don't fit the
  // phrase's digest. The refusal must also leave no record of the card behind.
  await expect(setUp({ thiefsSeeds })).rejects.toThrow(WrongAccountDigestError);
  expect(getCardRepository().findOneById(cardId)).toBeUndefined();
  // The same steps succeed without the thief's seeds, which shows that they alone caused the
  // refusal above.
  await setUp({});
  expect(getCardRepository().isOnboarded(cardId)).toBe(true);
});

// In the first row the ID is new to this phone and joins as a further card. In the second it is
// the ID of the owned card, which the impostor replaces before the repair.
test.each([
  ['another card of a set', 'QDR0000002', false],
  ['a card of a set that is paired again', 'QDR0000001', true],
])('whoever poses as %s isn’t believed', async (_, cardId, isRepair) => {
  await ownCard('QDR0000001', 'Ro');
  cardsAround.add('Ro', { cardId, main: walletRegisters, thiefsSeeds });
  // Runs as one action within one tap, so that the keys and the card info come from the same card.
  const open = async () => {
    const { extendedKeyMapByCoinType: extendedKeyMap } = await deriveKeysForHardware(
      WalletMode.Hardware,
      getDefaultCoinTypes(cardId),
      cardId,
    );
    const cardInfo = await getRoCardService().getCardInfo();
    await OnboardCardService.createAndOnboardHardwareCard(cardInfo, { extendedKeyMap, isRepair });
  };
  await expect(reach(cardId, open)).rejects.toThrow(WrongAccountDigestError);
});

test('a “replacement” from a thief doesn’t take the place of the real card', async () => {
  const [cardId, replacement] = ['QDR0000001', 'QDR0000002'];
  await ownCard(cardId, 'Ro');
  cardsAround.add('Ro', { cardId: replacement, main: walletRegisters, thiefsSeeds });
  const access = { deviceName: 'Phone', password: '12345678', lastTryRef: { current: undefined } };
  const change = () => changePrimaryCardAsync({ ...access, originalPrimaryCardId: cardId });
  // The last argument skips the verification of the tap, so that the refusal has to come from the
  // flow itself.
  await expect(reach(replacement, change, true)).rejects.toThrow(WrongAccountDigestError);
  const repair = () => repairHardwareCardFlow(cardId);
  // A repair is bound to the card it was asked for. QDR0000002 already fails by its ID, hence
  // another error than for the change of the primary card.
  await expect(reach(replacement, repair, true)).rejects.toThrow(NotSpecifiedCardIdError);
});

test('an M card that comes back from an update with another wallet is doubted', async () => {
  const cardId = 'QDM0000001';
  const card = await ownCard(cardId, 'M');
  // rederiveAddress doesn't reject when the wallet is another one. The outcome is read from the
  // lostPairing mark on the card's record instead.
  const isDoubted = async () => {
    await reach(cardId, () => rederiveAddress(cardId, getDefaultCoinTypes(cardId)));
    return getCardRepository().findOneById(cardId)?.lostPairing;
  };
  // The unchanged card comes first, to show that the mark isn't set by every update.
  expect(await isDoubted()).toBe(false);
  cardsAround.add('M', { ...card.state, thiefsSeeds });
  expect(await isDoubted()).toBe(true);
});

test('a device that tells another ID than its name isn’t taken for a card of this phone', async () => {
  const cardId = 'QDU0000001';
  await ownCard(cardId, 'Uvo');
  const device = cardsAround.add('Uvo', { cardId: 'QDU0000008', main: walletRegisters, thiefsSeeds });
  // The reply is the ID's characters in hex, so it starts with 514455 for QDU, followed by 9000,
  // the status word for success.
  const lie = `${bytesToHex(utf8ToBytes(cardId))}9000`;
  device.interfere = name => (name === 'GET_CARD_ID' ? { lie } : undefined);
  const bleDeviceId = 'device-qdu0000008';
  getStore().dispatch(setupActions.userPairedBleCard({ cardId: 'QDU0000008', bleDeviceId }));
  await connectCard(bleDeviceId);
  // The chosen card is QDU0000008 but the device tells QDU0000001. These differ, and the told one
  // is onboarded on this phone, which is the case that requireChosenCard refuses.
  await expect(onboardConnectedCard()).rejects.toThrow(NotSpecifiedCardIdError);
  await disconnectCard();
  // The real card must not pay for the lie: its record isn't marked as having lost its pairing.
  expect(getCardRepository().findOneById(cardId)?.lostPairing).toBe(false);
});
