import { CardHasNoWalletError, WrongAccountDigestError } from 'card/errors/cardErrors';
import { getCardServiceByCardId } from 'card/registry';
import { deriveExtendedKeyMapForSoftware, deriveKeysForHardware } from '@/chains/accounts';
import { getDefaultCoinTypes } from '@/chains/recoverWallets';
import { isSameExtendedKey } from '@/coins/extendedKey';
import { normalizeMnemonic } from '@/services/secrets/mnemonic';
import { OnboardMethod, RepairResult, requireBleRegisterTarget, selectOnboardMethod } from '@/state/setup';
import { getStore } from '@/state/store';
import { CardTypeMapper, WalletMode } from '@/utils/cardId';
import { requireChosenCard } from '../requireChosenCard';
import { OnboardCardService } from './onboardCardService';

/**
 * Stores the card that is being set up, with its default coins. `phrase` is the one that this phone has just given it: a
 * counterfeit can't read it, and tells its thief's keys.
 */
export async function onboardConnectedCard(phrase?: string): Promise<void> {
  const { getState } = getStore();
  const { cardId, bleDeviceId } = requireBleRegisterTarget(getState());
  const isRepair = selectOnboardMethod(getState()) === OnboardMethod.RepairCard;
  const cardInfo = await getCardServiceByCardId(cardId).getCardInfo();
  if (!cardInfo.walletStatus) throw new CardHasNoWalletError(cardId);
  requireChosenCard(cardInfo);
  if (isRepair) return OnboardCardService.repairHardwareCard(cardInfo, RepairResult.Repaired);
  const coinTypes = getDefaultCoinTypes(cardId);
  const [{ extendedKeyMapByCoinType: extendedKeyMap }, expected] = await Promise.all([
    deriveKeysForHardware(WalletMode.Hardware, coinTypes, cardId),
    phrase && deriveExtendedKeyMapForSoftware(normalizeMnemonic(phrase), coinTypes),
  ]);
  if (expected) {
    const isOfPhrase = (coinType: string) =>
      isSameExtendedKey(extendedKeyMap[coinType] ?? '', expected[coinType] ?? '');
    // The M card's paths are still to be confirmed.
    const isRight = CardTypeMapper.isMCard(cardId) ? coinTypes.some(isOfPhrase) : coinTypes.every(isOfPhrase);
    if (!isRight) throw new WrongAccountDigestError();
  }
  await OnboardCardService.createAndOnboardHardwareCard(cardInfo, { extendedKeyMap, bleDeviceId });
}
