import { expect, it, vi } from 'vitest';
import { addBreadcrumb, installReporter, reportError } from './report';

it('keeps the first reports until somebody takes them, in their order', () => {
  const seen: string[] = [];
  const reporter = {
    reportError: vi.fn((error: unknown) => void seen.push(String(error))),
    addBreadcrumb: vi.fn(({ message }: { message: string }) => void seen.push(message)),
  };
  reportError('first', { level: 'info' });
  addBreadcrumb({ category: 'push-notification', message: 'second' });
  for (let count = 0; count < 1000; count += 1) reportError('more');

  installReporter(reporter);
  expect(seen.slice(0, 3)).toEqual(['first', 'second', 'more']);
  expect(reporter.reportError).toHaveBeenCalledWith('first', { level: 'info' });
  expect(seen.length).toBeLessThan(100);

  reportError('last');
  expect(seen.at(-1)).toBe('last');
});
