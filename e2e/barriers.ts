import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { Page } from '@playwright/test';
import type { AxeResults } from 'axe-core';

const axePath = createRequire(import.meta.url).resolve('axe-core/axe.min.js');

declare global {
  interface Window {
    axe?: { run: (context: string, options: object) => Promise<AxeResults> };
  }
}

/** One line for each element that a part of the users cannot use or read. */
export async function findBarriers(page: Page, part = 'html'): Promise<string[]> {
  // Not as a script of the page, whose policy would refuse it.
  if (await page.evaluate(() => !window.axe)) await page.evaluate(readFileSync(axePath, 'utf8'));
  const violations = await page.evaluate(async (context) => {
    const results = await window.axe?.run(context, { resultTypes: ['violations'] });
    return results?.violations;
  }, part);
  if (!violations) throw new Error('The page was not looked at');
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ target, any, all, none }) => {
        const reason = [...any, ...all, ...none][0]?.message ?? '';
        return `${id}: ${target.join(' ')}: ${reason}`;
      }),
    );
}
