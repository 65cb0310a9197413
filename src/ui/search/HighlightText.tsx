import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  message: string;
  /** What stands before and after the marked part; without it all of the message is marked. */
  delimiter?: readonly [open: string, close: string];
  /** The accent, in the shade that can be read as text. */
  color?: string;
}

/** A message of which one part, from the first opening mark to the last closing one, stands out. */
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
