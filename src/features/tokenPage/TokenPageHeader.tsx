/*
 * Draws the top row of a token page: the way back, the coin with its name and network, a tag and,
 * at times, the balance. It keeps no state; the screen decides when `assetsText` is passed.
 */
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import type { AssetTag } from '@/database/prices/coinPrice';
import { FirstAssetTagLabel } from '@/features/wallet/tokens/CoinItem';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { HeaderBtnType, HeaderButton } from '@/ui/header/HeaderButton';
import { ChainLabel } from '@/ui/names/ChainLabel';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  coinType: CoinType;
  coinName: string;
  /** The address's balance, while it is scrolled out of view. */
  assetsText?: string;
  assetTags: readonly AssetTag[];
  onPressGoBack: () => void;
}

/**
 * An empty `assetsText` is turned into false before it is used as a condition. React Native
 * doesn't allow a bare string in a `View`, not even an empty one.
 */
export function TokenPageHeader({ coinType, coinName, assetsText, assetTags, onPressGoBack }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <HeaderButton btnType={HeaderBtnType.back} onPressed={onPressGoBack} />
      <WalletIcon coinType={coinType} size={28} />
      <View style={styles.name}>
        <Text variant="heading" role="heading" numberOfLines={1}>
          {coinName}
        </Text>
        <ChainLabel coinType={coinType} shownName={coinName} />
      </View>
      <FirstAssetTagLabel tags={assetTags} />
      {!!assetsText && (
        <Text variant="supportStrong" color="text2" numeric numberOfLines={1}>
          {assetsText}
        </Text>
      )}
    </View>
  );
}

/**
 * The name takes all the width that is left, which keeps the tag and balance at the far edge. Long
 * names are cut to one line, since the height is fixed.
 */
const useStyles = makeStyles(() => ({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: height.header,
    paddingHorizontal: edge.card,
  },
  name: { flex: 1 },
}));
