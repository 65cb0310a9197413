/*
 * Lays out a page around one QR code, with a description above it, optional content below and a
 * button at the foot. The header's back button and the foot button both call `onPressDone`, so a
 * caller defines a single way out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { QrCode } from '@/features/receive/QrCode';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { edge, height } from '@/ui/theme/scale';

interface Props {
  title: string;
  description: string;
  /** The code's content. Undefined while it is being created. */
  text?: string;
  children?: ReactNode;
  onPressDone: () => void;
}

/** A QR code that is as large as possible but leaves room for the text below, which users compare. */
export function QrPage({ title, description, text, children, onPressDone }: Props) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  // The smallest limit wins. If `edge.text` were 16, a window of 390 by 844 would give min(358,
  // 379.8, 360) = 358, and the same window turned sideways 175.5. The square has this size even
  // without `text`, so the content below doesn't jump when the code appears.
  const size = Math.min(window.width - 2 * edge.text, 0.45 * window.height, 360);
  return (
    <FormPage
      title={title}
      onBackPressed={onPressDone}
      style={styles.page}
      foot={
        <ContainedButton
          shape="rectangle"
          height={height.button}
          text={t('cmm_done')}
          testId="qrLink_done"
          onClicked={onPressDone}
        />
      }
    >
      <Text color="text2" style={styles.centred}>
        {description}
      </Text>
      <View testID="qrLink_code" style={{ width: size, height: size }}>
        {!!text && <QrCode text={text} size={size} label={title} />}
      </View>
      {children}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: edge.text },
  centred: { textAlign: 'center' },
});
