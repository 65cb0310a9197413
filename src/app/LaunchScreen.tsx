import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { StatusBar } from '@/platform/statusBar';
import { softWalletColors, softwareWalletColors } from '@/ui/theme/colors';
import { edge, space } from '@/ui/theme/scale';

const SHIELD = 'M32 2 58 12v20c0 16-11 26-26 30C17 58 6 48 6 32V12z';

/**
 * Shown until the application knows its wallets, so it always has the software wallet's background. If the start fails,
 * it stays and shows the reason.
 */
export function LaunchScreen({ obstacle }: { obstacle?: string }) {
  const width = useWindowDimensions().width * 0.6;
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="dark-content" />
      <Svg width={width} height={width / 3} viewBox="0 0 64 64" accessibilityLabel="Quendalion">
        <Path d={SHIELD} fill="#ffbf00" />
      </Svg>
      {!!obstacle && <Text style={styles.text}>{obstacle}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: softwareWalletColors.background,
  },
  text: {
    maxWidth: 320,
    marginTop: space.l,
    paddingHorizontal: edge.text,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: softWalletColors.text1,
  },
});
