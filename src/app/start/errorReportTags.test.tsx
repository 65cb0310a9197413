import * as sentry from '@sentry/browser';
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Touchable } from '@/ui/touchable/Touchable';
import { dropSecretsOfBreadcrumb } from './errorReportTags';

test('error reports hold neither labels of buttons nor a node’s API key', async () => {
  const reports: string[] = [];
  sentry.init({
    dsn: 'https://key@reports.example/1',
    beforeBreadcrumb: dropSecretsOfBreadcrumb,
    beforeSend(event) {
      reports.push(JSON.stringify(event));
      return null;
    },
  });
  render(<Touchable aria-label="Remove giraffe" onPress={() => {}} />);
  fireEvent.click(screen.getByRole('button'));
  sentry.addBreadcrumb({ category: 'fetch', data: { url: `https://node.example/v3/${'a1'.repeat(16)}` } });
  sentry.captureMessage('something failed');
  await expect.poll(() => reports).toHaveLength(1);
  expect(reports[0]).toContain('https://node.example/v3/***');
  expect(reports[0]).not.toMatch(/giraffe|a1a1/);
  await sentry.close();
});
