import encodeQR from 'qr';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { corner } from '@/ui/theme/scale';

/** Modules of white around the code, which cameras count on. */
const QUIET_ZONE = 4;

interface Props {
  text: string;
  /** Of the code with the white around it. */
  size?: number;
  label: string;
}

/** Dark on white in both themes: not every camera reads it the other way round. */
export function QrCode({ text, size = 272, label }: Props) {
  const { lines, count } = useMemo(() => draw(text), [text]);
  return (
    <View style={styles.card} role="img" aria-label={label}>
      <Svg width={size} height={size} viewBox={`0 0 ${count} ${count}`}>
        <Path d={lines} fill="#17171a" />
      </Svg>
    </View>
  );
}

/** Dark modules that stand side by side are one rectangle: a path of its own for each would be slow and show seams. */
function draw(text: string): { lines: string; count: number } {
  const rows = encodeQR(text, 'raw', { border: QUIET_ZONE });
  const lines = rows.flatMap((row, y) => {
    const parts: string[] = [];
    for (let x = 0; x < row.length; x += 1) {
      const start = x;
      while (row[x]) x += 1;
      if (x > start) parts.push(`M${start} ${y}h${x - start}v1H${start}z`);
    }
    return parts;
  });
  return { lines: lines.join(''), count: rows.length };
}

const styles = StyleSheet.create({
  card: { borderRadius: corner.card, backgroundColor: '#ffffff' },
});
