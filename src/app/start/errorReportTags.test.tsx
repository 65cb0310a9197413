import * as sentry from '@sentry/browser';
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { Touchable } from '@/ui/touchable/Touchable';
import { dropSecretsOfBreadcrumb, dropTwiceLogged } from './errorReportTags';

test('error reports hold neither labels of buttons nor a node’s API key, and each log line once', async () => {
  const reports: string[] = [];
  sentry.init({
    dsn: 'https://key@reports.example/1',
    beforeBreadcrumb: breadcrumb => dropSecretsOfBreadcrumb(dropTwiceLogged(breadcrumb)),
    beforeSend(event) {
      reports.push(JSON.stringify(event));
      return null;
    },
  });
  render(<Touchable aria-label="Remove giraffe" onPress={() => {}} />);
  fireEvent.click(screen.getByRole('button'));
  sentry.addBreadcrumb({ category: 'fetch', data: { url: `https://node.example/v3/${'a1'.repeat(16)}` } });
  console.log('only', 'texts');
  console.log('texts and', { an: 'object' });
  sentry.captureMessage('something failed');
  await expect.poll(() => reports).toHaveLength(1);
  expect(reports[0]).toContain('https://node.example/v3/***');
  expect(reports[0]).not.toMatch(/giraffe|a1a1/);
  expect(reports[0]?.match(/only|texts and|object"/g)).toEqual(['only', 'texts and', 'object"', 'texts and']);
  await sentry.close();
});
