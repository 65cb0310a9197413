import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { Card } from './Section';

/**
 * What comes of a signature, for the top of its sheet: a payment to a partner, or a call of his contract, doesn't say it in
 * words that others can read.
 */
export const RequestFigures = ({ items }: { items: readonly [UiDetailItem, ...UiDetailItem[]] }) => (
  <Card>
    <DetailRows items={items} />
  </Card>
);
