import { onBackButton } from '@/platform/back-button';

const pressEscape = () => document.dispatchEvent(Object.assign(new Event('keydown'), { key: 'Escape' }));

test('the newest handler is asked first, and the first that answers true ends the asking', () => {
  const asked: string[] = [];
  const add = (name: string, answer: boolean) =>
    onBackButton(() => {
      asked.push(name);
      return answer;
    });
  add('screen', true);
  const closeSheet = add('sheet', true);
  add('hidden sheet', false);

  pressEscape();
  expect(asked.splice(0)).toEqual(['hidden sheet', 'sheet']);
  closeSheet();
  pressEscape();
  expect(asked).toEqual(['hidden sheet', 'screen']);
});
