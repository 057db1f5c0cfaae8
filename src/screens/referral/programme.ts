/**
 * Keeps the wording of the referral page as plain data, apart from the code that draws it. The
 * programme is a list of titled sections, and each line pairs a LineStyle with its text. The style
 * is only a name here; the page looks up font and colour by it, so a new name also needs an entry
 * there. Sections and lines appear in the order in which they are written.
 */
export type LineStyle = 'pageTitle' | 'sectionTitle' | 'body' | 'highlight' | 'bullet' | 'tagline';

interface Section {
  /**
   * The emoji and the number are part of the text, so moving or inserting a section means
   * renumbering the others by hand.
   */
  title: string;
  /**
   * The bullet style only indents, so the "•" has to be written in the text.
   */
  lines: readonly (readonly [LineStyle, string])[];
}

/**
 * Drawn at the top of the scrolling text; the screen's header has a title of its own.
 */
export const programmeTitle = 'Invite friends, earn rewards';

/** What the referral programme is, in English for everybody. Rewards and periods are only on its web page. */
export const programme: readonly Section[] = [
  {
    title: '🎁 1. What it is',
    lines: [
      ['body', 'You tell others about Orvantic, and are rewarded when they join.'],
      ['body', 'Everybody who has signed up can take part.'],
      ['highlight', '👉 It costs you nothing.'],
    ],
  },
  {
    title: '🔗 2. Your link',
    lines: [
      ['body', 'Your invitation is a link that ends in your own referral code.'],
      ['highlight', '👉 You find it behind the tab “Invite”.'],
    ],
  },
  {
    title: '📣 3. Share it',
    lines: [
      ['body', 'Copy the link and send it to people who might like the wallet.'],
      ['body', 'A few words of your own say more than the link alone.'],
      ['highlight', '👉 Ask people whom you know.'],
    ],
  },
  {
    title: '🙋 4. They sign up',
    lines: [
      ['body', 'Whoever follows your link signs up with your code.'],
      ['highlight', '👉 The code counts only when they come by your link.'],
    ],
  },
  {
    title: '🏆 5. Your reward',
    lines: [
      ['body', 'What you get, and when, is written on the page of the programme.'],
      ['highlight', '👉 “Know More” below your link leads there.'],
    ],
  },
  {
    title: '🤝 6. Play fair',
    lines: [
      ['body', 'Invitations live on trust.'],
      ['bullet', '• Invite real people, and nobody twice.'],
      ['bullet', '• Never ask anybody for a secret phrase, and never give away yours.'],
      ['bullet', '• Promise nothing that the programme does not say.'],
    ],
  },
];

/**
 * Shown below the divider without a section title, which is why it is a bare list of lines and not
 * a Section.
 */
export const closing: readonly (readonly [LineStyle, string])[] = [
  ['highlight', 'Copy your link.'],
  ['highlight', 'Share it with a friend.'],
  ['highlight', 'Welcome them aboard.'],
  ['tagline', 'Better together!'],
];
