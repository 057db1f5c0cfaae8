import { expect, test } from './journey.ts';

test('neither a long label nor a long symbol hides a digit of an amount', async ({ page }) => {
  await page.goto('/gallery?only=DetailRows');
  for (const [label, value] of [
    ['All that there can ever be', /^115,792,089/],
    ['Estimated fee of the network', '99,999,999'],
    ['A label that would take the whole line for itself', 'Its value'],
    ['Total', '12,345,678'],
  ] as const) {
    const labelBox = await page.getByText(label, { exact: true }).last().boundingBox();
    const valueBox = await page.getByText(value).boundingBox();
    expect(valueBox?.width).toBeGreaterThan(50);
    expect(valueBox?.x).toBeGreaterThan(labelBox!.x + labelBox!.width);
  }
});
