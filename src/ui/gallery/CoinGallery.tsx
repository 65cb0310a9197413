/*
 * Draws wallet icons in groups: coins with a drawing, coins listed under letters, and custom
 * networks, followed by variations of size, picture, ring and badge. The custom networks come from
 * a fixed source that is registered while the module loads, before any icon here renders. A
 * clipped box at the end shows the spotlight overlay.
 */
import { View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { provideCustomEvms } from '@/services/coins/coinConfigRepository';
import { COIN_DRAWINGS } from '@/ui/coinIcon/coinDrawings.table';
import { WalletIcon } from '@/ui/coinIcon/WalletIcon';
import { SpotlightOverlay } from '@/ui/spotlight/SpotlightOverlay';
import { Text } from '@/ui/text/Text';

// Examples of custom networks.
provideCustomEvms({
  // These networks never change, so no listener is kept, and there is nothing to undo when
  // unsubscribing.
  subscribe: () => () => {},
  // Stays the same for the same reason: the map below has the same content on each call.
  getCustomEvmsVersion: () => 0,
  getCustomEvmMap: () => ({
    'CustomEvm=1': { chainId: 1, name: 'My Chain', symbol: 'MINE', rpcUrl: 'https://rpc.example' },
    'CustomEvm=56': { chainId: 56, name: 'Home', symbol: 'HOME', rpcUrl: 'https://rpc.example' },
  }),
});

/** A URL without an image, to test the fallback. */
const LOST = { uri: 'https://pictures.invalid/lost.png' };

/**
 * Each row has a name, which is also its React key and must be unique, and its coin types. The
 * first row follows the table of drawings, so a new drawing appears by itself. The last one uses
 * the keys registered above, once with a suffix after the chain.
 */
const rows: [string, CoinType[]][] = [
  ['Drawn coins', Object.keys(COIN_DRAWINGS)],
  ['Letters', [CoinType.KSM, CoinType.ICX, CoinType.FLR, CoinType.TT, CoinType.BASE_GTLPQD, 'C2:0x12']],
  ['Networks of one’s own', ['CustomEvm=1', 'CustomEvm=1:0x12', 'CustomEvm=56']],
];

export function CoinGallery() {
  return (
    <View style={{ gap: 16 }}>
      {rows.map(([name, coinTypes]) => (
        <View key={name} style={{ gap: 8 }}>
          <Text variant="supportStrong" color="text3">
            {name}
          </Text>
          <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
            {coinTypes.map(coinType => (
              <WalletIcon key={coinType} coinType={coinType} />
            ))}
          </View>
        </View>
      ))}
      <Text variant="supportStrong" color="text3">
        Sizes, a lost picture, no ring, no badge
      </Text>
      <View style={{ flexDirection: 'row', alignItems: 'center' }}>
        <WalletIcon coinType={CoinType.ETH_USDC} size={56} />
        <WalletIcon coinType={CoinType.ETH_USDC} size={24} />
        <WalletIcon coinType={CoinType.ETH} bigIconSource={LOST} />
        <WalletIcon coinType={CoinType.TRX_USDT} bigIconOuterRingVisible />
        <WalletIcon coinType={CoinType.TRX_USDT} smallIconVisible={false} />
      </View>
      <View style={{ height: 120, overflow: 'hidden' }}>
        <Text>A hint that points at something</Text>
        <SpotlightOverlay cx={120} cy={60} radius={28} />
      </View>
    </View>
  );
}
