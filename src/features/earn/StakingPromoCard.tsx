/*
 * Shows a card that promotes staking XRP, and decides separately whether it should appear. The
 * card doesn't hide itself: its close button stores a flag, `useShowsStakingPromo` reads the flag
 * under the same key, and the parent has to leave the card out once that hook returns false. A
 * press on the rest of the card hands the coin type to the parent.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { includes } from '@/coins/lists';
import { getMmkv } from '@/platform/keyValueStore';
import { useStoredSwitch } from '@/platform/keyValueStore/useStoredValue';
import { useSpecifiedStakingInfo, useStakingSupportedCoinTypes } from '@/services/staking/stakingHooks';
import { isOffered } from '@/state/stakingInfo';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useWalletMode } from '@/ui/theme/WalletModeContext';
import { Touchable } from '@/ui/touchable/Touchable';
import { WalletMode } from '@/utils/cardId';

/**
 * Written by the close button and read by the hook. Under a new key, the card would come back for
 * users who have closed it.
 */
const CLOSED_KEY = 'doppler.promoCard.isClosed';

/**
 * The `Record` type makes the compiler ask for a pair of colours when a wallet mode is added.
 */
const GRADIENTS: Readonly<Record<WalletMode, readonly [string, string]>> = {
  [WalletMode.Software]: ['#B8E3DC', '#F2F2F2'],
  [WalletMode.Hardware]: ['#0A302A', '#031F1B'],
};

/** The gradient's angle is 80.98 degrees, in the card's unit square. */
const TURN = ((80.98 - 90) * Math.PI) / 180;
/**
 * Both points lie half a unit from the centre, in opposite directions. TURN is -9.02 degrees, with
 * a cosine of about 0.988 and a sine of about -0.157, so the line runs from (0.006, 0.578) to
 * (0.994, 0.422): left to right and slightly upwards.
 */
const START = { x: 0.5 - Math.cos(TURN) / 2, y: 0.5 - Math.sin(TURN) / 2 };
const END = { x: 0.5 + Math.cos(TURN) / 2, y: 0.5 + Math.sin(TURN) / 2 };

/** False once the user has closed the card, and if the partner has no offer. */
export function useShowsStakingPromo(): boolean {
  const isClosed = useStoredSwitch(CLOSED_KEY);
  const offer = useSpecifiedStakingInfo(CoinType.XRP);
  const canStake = includes(useStakingSupportedCoinTypes(true), CoinType.XRP);
  // Missing information about the offer doesn't hold the card back; only an offer that is known
  // and not open does.
  return canStake && !isClosed && (!offer || isOffered(offer));
}

/** Promotes staking XRP. */
export function StakingPromoCard({ onClicked }: { onClicked: (coinType: CoinType) => void }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const walletMode = useWalletMode();
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={GRADIENTS[walletMode]}
        locations={[0.44, 0.98]}
        start={START}
        end={END}
        style={styles.back}
      />
      <Touchable style={styles.row} testID="earn_promo" onPress={() => onClicked(CoinType.XRP)}>
        <WalletIcon coinType={CoinType.XRP} size={40} />
        <View style={styles.texts}>
          <Text variant="bodyStrong">{t('sk_promoCard_title_xrpStaking')}</Text>
          <Text variant="support" color="text2">
            {t('sk_promoCard_des_xrpStaking')}
          </Text>
        </View>
      </Touchable>
      <Touchable
        aria-label={toListText([t('cmm_close'), t('sk_promoCard_title_xrpStaking')])}
        style={styles.close}
        onPress={() => getMmkv().set(CLOSED_KEY, true)}
      >
        <Icon name="x" size={16} color="text2" />
      </Touchable>
    </View>
  );
}

/**
 * The gradient fills the card from behind, as it is positioned absolutely and drawn before the
 * content. `overflow` clips it to the rounded corners.
 */
const useStyles = makeStyles(() => ({
  card: {
    flexDirection: 'row',
    marginHorizontal: edge.card,
    marginVertical: space.xs,
    borderRadius: corner.card,
    overflow: 'hidden',
  },
  back: { position: 'absolute', inset: 0 },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.s, padding: space.m },
  texts: { flex: 1, gap: 2 },
  close: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
}));
