/*
 * Sorts a card into one of four firmware results from its versions, wallet and pairing. The card
 * id picks the path: a Uvo card is judged by both its SE and MCU versions, others by the SE
 * version alone, after two extra tests for an M card. Nothing is sent to the card here; the caller
 * acts on the result.
 */
import { CardInfoValidator } from 'card/connection/cardInfoValidator';
import type { ConnectedCardInfo } from 'card/services/cardInfo';
import { getNewSeVersion, isOutdatedMcu, mustKeepSeVersion } from 'card/services/cardModels';
import { mcu } from 'card-sdk';
import { UvoCard } from '@/coins/firmware.table';
import { CardType, CardTypeMapper } from '@/utils/cardId';
import { named } from '@/utils/names';

export const FirmwareUpdateCheckedResult = named([
  'ForceUpdate',
  'NewVersionAvailable',
  'NoUpdateNeeded',
  'PairBeforeUpdate',
]);
export type FirmwareUpdateCheckedResult = keyof typeof FirmwareUpdateCheckedResult;

type FirmwareFacts = Pick<
  ConnectedCardInfo,
  'cardId' | 'SEVersion' | 'MCUVersion' | 'walletStatus' | 'isCardRecognized'
>;

const Result = FirmwareUpdateCheckedResult;

/** Whether a card needs new firmware before the set-up. */
export const FirmwareUpdateCheck = {
  check(card: FirmwareFacts): FirmwareUpdateCheckedResult {
    if (CardTypeMapper.isUvoCard(card.cardId)) return FirmwareUpdateCheck.checkForUvo(card);
    if (CardTypeMapper.isMCard(card.cardId)) {
      // This comes before any version test, so even an M card with current firmware is told to
      // pair first.
      if (CardInfoValidator.isDeviceChanged(card)) return Result.PairBeforeUpdate;
      // Some MCU versions tie an M card to its SE version, so it is offered nothing even if a
      // higher one exists.
      if (mustKeepSeVersion(CardType.M, card.MCUVersion)) return Result.NoUpdateNeeded;
    }
    return FirmwareUpdateCheck.checkForRoOrM(card);
  },

  checkForUvo({ cardId, SEVersion, MCUVersion, walletStatus }: FirmwareFacts): FirmwareUpdateCheckedResult {
    const hasNewMcu = FirmwareUpdateCheck.hasNewMcuVersionAvailable(MCUVersion);
    const isOld = SEVersion < FirmwareUpdateCheck._getNewSeVersion(cardId);
    // With the tests' numbers, 322 is too old, while 330 is merely old.
    const isTooOld = isOld && SEVersion < UvoCard.SeVersion323;
    // Only a card without a wallet is forced. With a wallet, the same versions give an offer that
    // the user can skip.
    if ((isTooOld || hasNewMcu) && !walletStatus) return Result.ForceUpdate;
    return isOld || hasNewMcu ? Result.NewVersionAvailable : Result.NoUpdateNeeded;
  },

  checkForRoOrM: ({ cardId, SEVersion }: FirmwareFacts): FirmwareUpdateCheckedResult =>
    SEVersion < FirmwareUpdateCheck._getNewSeVersion(cardId)
      ? Result.NewVersionAvailable
      : Result.NoUpdateNeeded,

  hasNewMcuVersionAvailable: (version: string): boolean =>
    isOutdatedMcu(version, FirmwareUpdateCheck._getNewMcuVersion()),

  _getNewMcuVersion: (): string => mcu.dfu.MCU_UPDATE_VER,
  _getNewSeVersion: (cardId: string): number => getNewSeVersion(CardTypeMapper.mapFromCardId(cardId)),
};
