import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Section } from '../Section';
import type { SignatureInfo } from './requestTexts';

/** A long text that is signed as it stands. */
export function SignatureTextView({
  children,
  style,
}: {
  children?: ReactNode;
  style?: StyleProp<TextStyle>;
}) {
  const styles = useStyles();
  return (
    <Text color="text2" selectable style={[styles.text, style]}>
      {children}
    </Text>
  );
}

/** Typed data, part by part. What can't be read as such is shown as it came. */
export function EIP712PreviewField({ signatureInfo }: { signatureInfo?: SignatureInfo }) {
  const { t } = useTranslation();
  const data = signatureInfo?.Eip712TypeData;
  return (
    <Section title={t('tx_title_712_detail')}>
      <SignatureTextView>
        {signatureInfo && !data ? (
          signatureInfo.displayMessage
        ) : (
          <>
            <Paragraph label="primaryType:" value={data?.primaryTypeString} />
            <Paragraph label="types:" value={data?.prettifyTypes} />
            <Paragraph label="domain:" value={data?.prettifyDomain} />
            <Paragraph label="message:" value={data?.prettifyMessage} />
          </>
        )}
      </SignatureTextView>
    </Section>
  );
}

function Paragraph({ label, value }: { label: string; value?: string }) {
  const styles = useStyles();
  return (
    <>
      <Text style={styles.label}>{label}</Text>
      {value && `${value}\n\n`}
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  text: {
    borderRadius: corner.card,
    padding: space.m,
    backgroundColor: colors.surface2Legacy,
    overflow: 'hidden',
  },
  label: face.bold,
}));
