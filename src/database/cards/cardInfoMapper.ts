import type { LegacyCardInfo } from '@/state/retiredCards';
import type { CardInfo } from './cardV2';

/** Takes what a connected card says of itself, or what older releases have kept of that. */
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
