import { WarningCard } from '@/ui/status/WarningCard';
import { type Recipient, useRecipientRisk } from './useRecipientRisk';

/** What is known against a recipient, for pages that name one again before the user agrees. */
export function RecipientNotice(recipient: Recipient) {
  const { loss, doubts } = useRecipientRisk(recipient);
  return [...(loss ? [loss] : []), ...doubts].map(text => <WarningCard key={text} text={text} />);
}
