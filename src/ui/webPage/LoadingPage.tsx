/*
 * Draws bars in the outline of a page while the real one isn't there. `Web2View` uses it in two
 * places: alone, when it has no address yet, and as a cover over a web view that is loading its
 * first page.
 */
import { View } from 'react-native';
import { LoadingShape, ShapeBar } from '@/ui/list/LoadingShape';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/**
 * The widths differ so that the bars look like a paragraph. They also serve as React keys, so each
 * may occur only once.
 */
const LINES = ['100%', '94%', '98%', '60%'] as const;

/** A placeholder with a title, an image and some lines of text. */
export function LoadingPage() {
  const styles = useStyles();
  return (
    <View style={styles.page}>
      <LoadingShape>
        <View style={styles.shapes}>
          <ShapeBar style={styles.title} />
          <ShapeBar style={styles.picture} />
          {LINES.map(width => (
            <ShapeBar key={width} style={{ width, height: 14 }} />
          ))}
        </View>
      </LoadingShape>
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1, backgroundColor: colors.background },
  shapes: { gap: space.s, paddingHorizontal: edge.text, paddingVertical: space.l },
  title: { width: '70%', height: 24 },
  picture: { height: 180, borderRadius: corner.card, marginVertical: space.xs },
}));
