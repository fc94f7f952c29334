// Which rows of the family's home are drawn again when one child's status changes.
import { isListOfChildren, openSlowPage } from './browser.mjs';

/** Runs in the page, before React: notes each row in which a component has been drawn again. */
function watchRows() {
  // React sets this bit in a fiber's flags when it has run the component, and leaves it unset when
  // it could reuse the earlier result.
  const DID_WORK = 1;
  const redrawn = (window.redrawnRows = new Set());

  // A component has no element of its own, so this goes down the first children until one has an
  // element. Gives null where a component draws nothing or only text.
  function findElement(fiber) {
    for (let node = fiber; node; node = node.child) {
      if (node.stateNode instanceof Element) return node.stateNode;
    }
    return null;
  }

  // Fibers whose type is a string are plain elements and don't count, only components do. A new
  // fiber has no alternate, so everything below it is walked.
  function follow(fiber) {
    const before = fiber.alternate;
    if (typeof fiber.type !== 'string' && (fiber.flags & DID_WORK) !== 0) {
      const row = findElement(fiber)?.closest('[data-testid*="profile-"]');
      if (row) redrawn.add(row);
    }
    // What a commit has not touched is still the same object.
    if (before && before.child === fiber.child) return;
    for (let child = fiber.child; child; child = child.sibling) follow(child);
  }

  // React looks for this hook while it loads, so it must be in place before the app's scripts run.
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_id, root) => follow(root.current),
    onCommitFiberUnmount: () => {},
    onPostCommitFiberRoot: () => {},
  };
}

async function pullDown(page) {
  const session = await page.context().newCDPSession(page);
  const touch = (type, y) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: 195, y }],
    });
  await touch('touchStart', 300);
  for (let y = 320; y <= 620; y += 20) await touch('touchMove', y);
  await touch('touchEnd');
}

export async function findRedrawnRows(browser, baseURL, visit) {
  const page = await openSlowPage(browser, baseURL, visit);
  await page.addInitScript(watchRows);
  await page.goto('/');
  const rows = page.locator('[data-testid*="profile-"]');
  const active = rows.filter({ hasText: 'Active' }).first();
  await active.waitFor();
  await page.waitForLoadState('networkidle');

  const text = await active.innerText();
  const child = visit.names.find((name) => text.includes(name));
  // Set only after the first load, which has to show the child as active. From here on the real
  // answer is passed on with one field changed.
  await page.route(
    (url) => isListOfChildren(url.href),
    async (route) => {
      const response = await route.fetch();
      const children = await response.json();
      const changed = children.find(({ name }) => name === child);
      changed.status.is_online = false;
      await route.fulfill({ response, json: children });
    },
  );
  // Forgets what the first load has drawn, so that the set holds only what comes after it.
  await page.evaluate(() => window.redrawnRows.clear());
  await pullDown(page);
  await rows.filter({ hasText: child }).filter({ hasNotText: 'Active' }).waitFor();
  await page.waitForLoadState('networkidle');

  const texts = await page.evaluate(() =>
    [...window.redrawnRows].map(({ textContent }) => textContent),
  );
  await page.context().close();
  const redrawn = visit.names.filter((name) => texts.some((row) => row.includes(name)));
  return { child, redrawn };
}
