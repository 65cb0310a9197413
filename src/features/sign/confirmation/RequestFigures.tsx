import { DetailRows } from '@/ui/detail/DetailRows';
import type { UiDetailItem } from '@/ui/detail/detailItem';
import { Card } from './Section';

export type Figures = readonly [UiDetailItem, ...UiDetailItem[]];

/**
 * The result of a signature. Payments to partners and calls of their contracts don't state
 * it in a form that simulations can read.
 */
export const RequestFigures = ({ items }: { items: Figures }) => (
  <Card>
    <DetailRows items={items} />
  </Card>
);
