/** "block": a link that was opened again is on its way back; "reset": it has come back. */
export const AppNavigatorDeepLinkStatus = { AVAILABLE: 'available', BLOCK: 'block', RESET: 'reset' } as const;

type Status = (typeof AppNavigatorDeepLinkStatus)[keyof typeof AppNavigatorDeepLinkStatus];

const { AVAILABLE, BLOCK, RESET } = AppNavigatorDeepLinkStatus;

/** Holds the last link until the keyring is unlocked, and then opens it once more. */
export class LinkReplay {
  private status: Status = AVAILABLE;
  private armedLink: string | undefined;

  constructor(private readonly reopen: (link: string) => void) {}

  /** For every link that comes in. */
  noticeArrival(): void {
    if (this.status === BLOCK) this.status = RESET;
  }

  /** Takes the place of an earlier link, unless this is the one that has just come back. */
  arm(link: string): void {
    if (this.status === AVAILABLE) this.armedLink = link;
    else if (this.status === RESET) this.status = AVAILABLE;
  }

  onKeyringLock(isLocked: boolean): void {
    const link = this.armedLink;
    this.armedLink = undefined;
    if (isLocked || link === undefined) return;
    // The link comes back as an event of its own, after this call.
    this.reopen(link);
    this.status = BLOCK;
  }
}
