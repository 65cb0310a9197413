import type { ExchangeProviderInfo } from '@/services/swap/quotes';
import { firstLetterOf, LetterDisc } from '@/ui/coinIcon/LetterDisc';
import { CachedImage } from '@/ui/image/CachedImage';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

/** A provider's logo in a circle. Until it has loaded, the first letter of the name is shown. */
export function ProviderIcon({ provider, size = 36 }: { provider: ExchangeProviderInfo; size?: number }) {
  // All measures follow from `size`: the default of 36 gives a radius of 18 and a letter of 36 ×
  // 0.45 = 16.2.
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <CachedImage
      source={{ uri: isSafeImageUrl(provider.iconUrl) ? provider.iconUrl : undefined }}
      style={{ width: size, height: size }}
      containerStyle={[styles.frame, { width: size, height: size, borderRadius: size / 2 }]}
      defaultImageComponent={
        <LetterDisc
          text={firstLetterOf(provider.name)}
          size={size}
          fontSize={size * 0.45}
          color={colors.surface3}
          ink={colors.text2}
        />
      }
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  frame: { overflow: 'hidden', backgroundColor: colors.surface3 },
}));
