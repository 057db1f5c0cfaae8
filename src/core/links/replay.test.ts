import { LinkReplay } from './replay';

it('opens the last link of a locked keyring once more after the unlock, and only once', () => {
  const reopened: string[] = [];
  const replay = new LinkReplay((link) => reopened.push(link));
  const receive = (link: string) => {
    replay.noticeArrival();
    replay.arm(link);
  };

  replay.onKeyringLock(true);
  receive('first');
  receive('second');
  replay.onKeyringLock(false);
  expect(reopened).toEqual(['second']);

  // It comes back; the next lock and unlock must not open it again.
  receive('second');
  replay.onKeyringLock(true);
  replay.onKeyringLock(false);
  expect(reopened).toEqual(['second']);

  // What came while the keyring was open is forgotten with the next lock.
  receive('third');
  replay.onKeyringLock(true);
  replay.onKeyringLock(false);
  expect(reopened).toEqual(['second']);
});
