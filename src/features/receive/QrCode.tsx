import encodeQR from 'qr';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { corner } from '@/ui/theme/scale';

/** The white margin that cameras need, in modules (the squares of the code). */
const QUIET_ZONE = 4;

interface Props {
  text: string;
  /** Including the white margin. */
  size?: number;
  label: string;
}

/** Dark on white in both themes, because some cameras can't read inverted codes. */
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

/** Adjacent dark modules are drawn as one rectangle: separate ones would be slow and show gaps. */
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
