import { getTitleFont } from './getTitleFont';

test.each([
  ['Manage address book', 224, 1],
  ['Attach watch-only account', 224, 2],
  ['Настройки безопасности', 224, 2],
  ['Настройки безопасности', 316, 1],
  ['ネットワークを追加', 224, 1],
  ['ネットワーク切り替え画面', 224, 2],
])('"%s" in %i points', (title, room, lines) => {
  expect(getTitleFont(title, room).lines).toBe(lines);
});
