import { View } from 'react-native';
import { RemoteSvg } from '@/features/sign/confirmation/request/RemoteSvg';
import type { ExchangeProviderInfo } from '@/services/swap/quotes';
import { LetterDisc } from '@/ui/coinIcon/LetterDisc';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

/** A provider's logo in a circle. Until it has loaded, the first letter of the name is shown. */
export function ProviderIcon({ provider, size = 36 }: { provider: ExchangeProviderInfo; size?: number }) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={[styles.frame, { width: size, height: size, borderRadius: size / 2 }]}>
      <LetterDisc
        text={provider.name.slice(0, 1).toUpperCase()}
        size={size}
        fontSize={size * 0.45}
        color={colors.surface3}
        ink={colors.text2}
      />
      {isSafeImageUrl(provider.iconUrl) && (
        <View style={styles.drawing}>
          <RemoteSvg uri={provider.iconUrl} size={size} />
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  frame: { overflow: 'hidden' },
  drawing: { position: 'absolute' },
}));
