import type { LegacyCardInfo } from '@/state/retiredCards';
import type { CardInfo } from './cardV2';

/** Maps the state of a connected card, or what older releases stored of it. */
export const RealmCardInfoMapper = {
  mapFromICardInfoData: (info: LegacyCardInfo): CardInfo => ({
    isCardRecognized: info.isCardRecognized,
    seVersion: info.SEVersion,
    mcuVersion: info.MCUVersion,
    paired: info.pairStatus,
    locked: info.freezeStatus,
    walletCreated: info.walletStatus,
    showDetail: info.showFullAddress,
    pairRemainTimes: info.pairRemainTimes,
    accountDigest: info.accountDigest,
    accountDigest20: info.accountDigest20,
    hasCardanoSeed: info.hasCardanoSeed,
  }),
};
