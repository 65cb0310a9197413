/*
 * Adapts the general list row to addresses, passing all other row properties through.
 */
import { Row, type RowProps } from '@/ui/list/Row';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { EndsText } from '@/ui/text/EndsText';

interface Props extends Omit<RowProps, 'title' | 'detail'> {
  name?: string | undefined;
  address: string;
}

/** An address below its name. */
export function AddressRow({ name, address, ...row }: Props) {
  const shown = <EndsText variant="support" color="text3" text={shortenAddress(address)} />;
  // Without a name, or with an empty one, the address moves up to the title and the detail stays
  // empty.
  return <Row title={name || shown} detail={!!name && shown} {...row} />;
}
