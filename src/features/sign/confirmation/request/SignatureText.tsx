import { type ReactNode, useState } from 'react';
import { type StyleProp, type TextStyle, View } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { codeFromLeft } from '@/ui/theme/codeFromLeft';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { Section } from '../Section';
import type { SignatureInfo } from './requestTexts';

/** A long text that is signed exactly as shown. */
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

/**
 * Typed data in sections. A message is shown as it is, and so are data that can't be parsed. Without a title, what a page writes
 * could pass for words of the wallet.
 */
export function EIP712PreviewField({ signatureInfo }: { signatureInfo: SignatureInfo }) {
  const { t } = useTranslation();
  const styles = useStyles();
  const data = signatureInfo.Eip712TypeData;
  return (
    <Section title={t('tx_title_712_detail')}>
      {!data ? (
        <SignatureTextView>{signatureInfo.displayMessage}</SignatureTextView>
      ) : (
        <View style={styles.text}>
          <Paragraph label="primaryType:" value={data.primaryTypeString} />
          {/* The domain may be the only part that names the token. */}
          <FoldedParagraph label="types:" value={data.prettifyTypes} />
          <Paragraph label="domain:" value={data.prettifyDomain} />
          <Paragraph label="message:" value={data.prettifyMessage} />
        </View>
      )}
    </Section>
  );
}

const FIELD_NAME = /^( *"(?:[^"\\]|\\.)*":)/m;

/** JSON with the names of its fields in bold: a long text that wraps could otherwise pass for fields that aren't signed. */
const nameFields = (json: string) =>
  json.split(FIELD_NAME).map((part, at) =>
    at % 2 ? (
      // biome-ignore lint/suspicious/noArrayIndexKey: the parts never change their places
      <Text key={at} style={face.bold}>
        {part}
      </Text>
    ) : (
      part
    ),
  );

interface ParagraphProps {
  label: string;
  value?: string;
}

const Paragraph = ({ label, value }: ParagraphProps) => (
  <Text color="text2" selectable style={codeFromLeft()}>
    <Text style={face.bold}>{label}</Text>
    {value && nameFields(` ${value}`)}
  </Text>
);

/** Collapsed until it is pressed. */
function FoldedParagraph({ label, value }: ParagraphProps) {
  const styles = useStyles();
  const [isOpen, setIsOpen] = useState(false);
  if (!value) return <Paragraph label={label} />;
  return (
    <View>
      <Touchable
        aria-expanded={isOpen}
        hitSlop={{ top: 11, bottom: 11 }}
        style={[styles.fold, isLaidOutRightToLeft() && styles.fromLeft]}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text color="text2" style={[face.bold, codeFromLeft()]}>
          {label}
        </Text>
        <AnimatedChevron isExpanded={isOpen} />
      </Touchable>
      {isOpen && (
        <Text color="text2" selectable style={codeFromLeft()}>
          {nameFields(value)}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  text: {
    borderRadius: corner.card,
    gap: space.xs,
    padding: space.m,
    backgroundColor: colors.surface2Legacy,
    overflow: 'hidden',
  },
  fold: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  fromLeft: { flexDirection: 'row-reverse' },
}));
