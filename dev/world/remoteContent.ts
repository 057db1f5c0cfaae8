/*
 * Builds sample announcements: a pop-up, banners, a confirmation, instructions and campaigns. They
 * are gathered into one record whose keys are folder names, the shape that `staticContent` takes
 * as `news`: the list under "app-popups" answers /app-popups/list.json and its preview. Small
 * builders fill in the repeated fields. Dates are worked out once, when the module loads, so they
 * don't move on while the process runs.
 */
import { pictures } from './settings.ts';

// What the maker might announce to users: `npm start` shows it. Journeys do without: a pop-up would cover each of them.

const day = 24 * 60 * 60 * 1000;
/**
 * Takes negative days for the past: -1 gives the moment 86,400,000 ms before loading, as an ISO
 * string in UTC.
 */
const fromNow = (days: number) => new Date(Date.now() + days * day).toISOString();
/**
 * The window opens a day before loading and closes a year after it, so an item is current from the
 * start, whatever the clocks' time zones.
 */
const info = (name: string) => ({ name, platforms: ['mobile'], start_time: fromNow(-1), stop_time: fromNow(365) });

/**
 * The first button finds its text by group and slug: both must equal those of the "first-steps"
 * entry in `instructions`.
 */
const popup = {
  id: 'welcome',
  position: 'token',
  priority: 1,
  repeat: 'once',
  info: info('Welcome to the local world'),
  content:
    'Everything here is real but the money. **Newcomers own some coins on each chain**: send them, swap them, lose them.',
  buttons: [
    {
      id: 'steps',
      label: 'First steps',
      color: 'primary',
      action: {},
      instruction: { group: 'welcome', slug: 'first-steps', confirm_label: 'Got it', cancel_label: 'Later' },
    },
    { id: 'close', label: 'Let me try', color: 'secondary', action: {} },
  ],
};

/**
 * One number sets the id, the priority and the picture: `banner(2)` becomes "picture-2" with
 * priority 2 and 2.svg.
 */
const banner = (id: number) => ({
  id: `picture-${id}`,
  position: 'token_detail',
  // Of ETH, by itself or in the group of its namesakes.
  position_params: ['NATIVE-ETH', 'ETH-Ethereum'].map((value) => ({ property: 'tokenSlug', value })),
  priority: id,
  info: info(`Picture ${id}`),
  media: `${pictures}${id}.svg`,
  action: { url: 'http://localhost:4200' },
});

/**
 * Braces in these texts are plain characters, not template slots, so "{unBondedTime}" is sent as
 * it stands.
 */
const card = (icon: string, icon_color: string, title: string, description: string) => ({
  icon,
  icon_color,
  title,
  description,
});

/** Explanations behind buttons, and those of the earning screens, which fill in what is in braces. */
const instructions = [
  {
    id: 'first-steps',
    group: 'welcome',
    slug: 'first-steps',
    title: 'First steps',
    media: `${pictures}3.svg`,
    instructions: [
      card('HandCoins', '#4cd9ac', 'Receive', 'Your coins are there already.'),
      card('PaperPlaneTilt', '#2595e6', 'Send', 'A block of the local chains takes a second or two.'),
    ],
  },
  {
    id: '1',
    group: 'earning',
    slug: 'UNSTAKE_INFO',
    instructions: [card('ClockClockwise', '#2595e6', 'Wait time', 'Your coins come back after {unBondedTime}.')],
  },
  {
    id: '2',
    group: 'earning',
    slug: 'NATIVE_STAKING',
    instructions: [
      card(
        'ThumbsUp',
        '#aada62',
        'Select {validatorNumber} {validatorType}',
        'More than one of the {validatorType} is safer.',
      ),
      card('Coins', '#e6dc25', 'Unstake and withdraw', 'Unstaking takes {periodNumb}.'),
    ],
  },
  {
    id: '3',
    group: 'earning',
    slug: 'NOMINATION_POOL',
    instructions: [
      card('ThumbsUp', '#aada62', 'Select active pool', 'Only a pool that earns has something to share.'),
      card('Wallet', '#51BC5E', 'Claim your rewards', 'They come every {paidOut} hours.'),
    ],
  },
];

const question = {
  id: 'first-payment',
  position: 'send-fund',
  position_params: [],
  content: 'Payments cannot be taken back. Do you know to whom you send?',
  confirm_label: 'Yes',
  cancel_label: 'Not now',
};

/**
 * `begin` and `end` are days from loading, and a null `end` stays null. The calls below cover a
 * campaign that runs, one to come, one that is over and one without an end. `mission(2, …, 5, 20)`
 * starts in five days, ends in twenty, and offers 2000 HAL with 9.svg as its backdrop.
 */
const mission = (id: number, name: string, chains: string[], begin: number, end: number | null) => ({
  id,
  name,
  logo: `${pictures}${id}.svg`,
  backdrop_image: `${pictures}${id + 7}.svg`,
  reward: `${id * 1000} HAL`,
  total_supply: '1,000,000',
  total_winner: id * 100,
  description: `${name}: do something good and get something for it.`,
  start_time: fromNow(begin),
  end_time: end === null ? null : fromNow(end),
  tags: ['points'],
  chains,
  url: 'http://localhost:4200',
  status: '',
});

/** Lists by the names of their folders. */
export const remoteContent: Record<string, unknown[]> = {
  'app-popups': [popup],
  'app-banners': [banner(1), banner(2)],
  'app-confirmations': [question],
  instructions,
  'airdrop-campaigns': [
    mission(1, 'Fair launch', ['polkadot'], -3, 30),
    mission(2, 'Bridge builders', ['ethereum', 'polkadot', 'kusama', 'astar', 'moonbeam'], 5, 20),
    mission(3, 'Early birds', ['kusama'], -40, -10),
    mission(4, 'Open end', ['astar'], 2, null),
  ],
};
