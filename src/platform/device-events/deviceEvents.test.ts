/*
 * Checks the order of listeners on the shared bus, and that an event without listeners passes
 * quietly.
 */
import { deviceEvents } from '@/platform/device-events';

test('listeners run at once and in order, also when one leaves while the event runs', () => {
  const heard: string[] = [];
  const stopFirst = deviceEvents.on('closed', (name: string) => {
    heard.push(`first ${name}`);
    // Leaving during 'sheet' must not make the second listener miss that event; only 'modal' goes
    // unheard by the first.
    stopFirst();
  });
  const stopSecond = deviceEvents.on('closed', (name: string) => heard.push(`second ${name}`));

  deviceEvents.emit('closed', 'sheet');
  deviceEvents.emit('closed', 'modal');
  stopSecond();
  deviceEvents.emit('closed', 'nobody hears');
  expect(heard).toEqual(['first sheet', 'second sheet', 'second modal']);
});
