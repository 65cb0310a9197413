import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { Card } from './Section';

/**
 * The result of a signature, shown at the top. Payments to partners and calls of their contracts don't state
 * it in a form that simulations can read.
 */
export const RequestFigures = ({ items }: { items: readonly [UiDetailItem, ...UiDetailItem[]] }) => (
  <Card>
    <DetailRows items={items} />
  </Card>
);
