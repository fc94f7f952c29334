import { expect, test, type Page } from '@playwright/test';

const player = (page: Page, id: string) => {
  const card = page.getByTestId(`Surface__AudioCard__AudioPlayer__${id}`);
  return {
    card,
    play: card.getByRole('button', { name: 'Play' }),
    pause: card.getByRole('button', { name: 'Pause' }),
  };
};

test.describe('audio players', () => {
  test.beforeEach(({ page }) => page.goto('/sandbox/kit/index.html?section=Audio'));

  test('starting one pauses the other, without a word to its owner', async ({ page }) => {
    const first = player(page, 'first');
    const second = player(page, 'second');
    await expect(first.card).toContainText('1:05');

    await first.play.click();
    await expect(first.card).toContainText('0:01');
    await second.play.click();
    await expect(second.pause).toBeVisible();
    await expect(first.play).toBeVisible();
    await second.pause.click();
    await expect(second.play).toBeVisible();
    await expect(page.getByTestId('audio-log')).toHaveText(
      'first plays, second plays, second pauses',
    );
  });

  test('a file that ends goes back to its start', async ({ page }) => {
    const short = player(page, 'short');
    await short.play.click();
    await expect(short.pause).toBeVisible();
    await expect(short.play).toBeVisible();
    await expect(short.card).toContainText('0:01');
    await expect(short.card.locator('.rck-audio-card__progress-fill')).toHaveCSS('width', '0px');
    await short.play.click();
    await expect(short.pause).toBeVisible();
  });

  test('a file that cannot be played says so and still offers its text', async ({ page }) => {
    const { card } = player(page, 'broken');
    await expect(card).toContainText('This talk cannot be played');
    await card.getByText('This talk cannot be played').click();
    await expect(card).toContainText('Ask what your child likes');
  });
});

test.describe('conversation', () => {
  for (const reducedMotion of ['no-preference', 'reduce'] as const) {
    test(`a long message opens and closes (motion: ${reducedMotion})`, async ({ page }) => {
      await page.emulateMedia({ reducedMotion });
      await page.goto('/sandbox/kit/index.html?section=Conversation');
      const content = page.locator('.rck-conversation__expandable-content');
      const height = () => content.evaluate((element) => element.getBoundingClientRect().height);
      const collapsed = await height();

      await page.getByRole('button', { name: 'Read More' }).click();
      if (reducedMotion === 'reduce') expect(await height()).toBeGreaterThan(collapsed * 2);
      await expect.poll(height).toBeGreaterThan(collapsed * 2);
      await expect(content).toHaveAttribute('style', '');

      await page.getByRole('button', { name: 'Read Less' }).click();
      await expect.poll(height).toBe(collapsed);
    });
  }

  test('the date stays in sight while its day scrolls by', async ({ page }) => {
    await page.goto('/sandbox/kit/index.html?section=Conversation');
    const conversation = page.getByTestId('Conversation__talk');
    await conversation.evaluate((element) => {
      element.style.cssText = 'height: 300px; overflow: auto';
    });
    await conversation.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await expect(page.getByText('25 May, 08:12')).toBeInViewport();
    await expect(page.getByText('24 May, 16:05')).not.toBeInViewport();
  });
});
