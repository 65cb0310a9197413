import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  message: string;
  /** The marks around the highlighted part. Without them, the whole message is highlighted. */
  delimiter?: readonly [open: string, close: string];
  /** By default, a shade of the accent colour that is readable as text. */
  color?: string;
}

/** Highlights one part of a message, from the first opening mark to the last closing one. */
export function HighlightText({ message, delimiter, color }: Props) {
  const { colors } = useTheme();
  const [before, marked, after] = split(message, delimiter);
  return (
    <Text style={{ lineHeight: 21 }}>
      {before}
      <Text style={{ lineHeight: 21, color: color ?? colors.highlight }}>{marked}</Text>
      {after}
    </Text>
  );
}

function split(message: string, delimiter: Props['delimiter']): [string, string, string] {
  if (!delimiter) return ['', message, ''];
  const [open, close] = delimiter;
  const start = message.indexOf(open);
  const end = message.lastIndexOf(close);
  if (start < 0 || end < start + open.length) return [message, '', ''];
  return [
    message.slice(0, start),
    message.slice(start + open.length, end),
    message.slice(end + close.length),
  ];
}
