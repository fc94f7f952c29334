// How long the screen of another child takes, once all that it shows has been answered.
import { openSlowPage } from './browser.mjs';
import { median } from './median.mjs';

const ROUNDS = 5;
/** A screen on which nothing has moved for so long is complete. */
const QUIET_MS = 700;

/** Runs in the page: presses a child in the strip, and follows the screen until it rests. */
async function switchTo({ name, quietMs }) {
  const changes = [];
  const observer = new MutationObserver(() => {
    requestAnimationFrame(() => setTimeout(() => changes.push(performance.now())));
  });
  observer.observe(document.body, {
    subtree: true,
    childList: true,
    characterData: true,
    attributes: true,
  });
  const pressed = performance.now();
  document.querySelector(`nav [role="menuitem"][aria-label="${name}"]`).click();
  while (performance.now() - (changes.at(-1) ?? pressed) < quietMs) {
    await new Promise((resolve) => setTimeout(resolve, quietMs / 10));
  }
  observer.disconnect();

  // Each change is due to the press or to an answer, whichever came last before it.
  const answers = performance
    .getEntriesByType('resource')
    .filter(({ name }) => /^\/v\d/.test(new URL(name).pathname))
    .map(({ responseEnd }) => responseEnd);
  const causes = [pressed, ...answers.filter((time) => time > pressed)];
  const delays = changes.map((change) => {
    return change - Math.max(...causes.filter((cause) => cause < change));
  });
  return Math.max(...delays);
}

export async function measureSwitching(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.goto('/');
  await page.getByText(visit.names[0]).first().waitFor();
  await page.waitForLoadState('networkidle');

  const times = [];
  for (let round = 0; round <= ROUNDS; round += 1) {
    for (const name of visit.names) {
      const time = await page.evaluate(switchTo, { name, quietMs: QUIET_MS });
      // In the first round the page's own files may still have to come.
      if (round > 0) times.push(time);
    }
  }
  await page.context().close();
  return median(times);
}
