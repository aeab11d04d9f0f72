/**
 * Holds the texts of the help centre, each a title with its paragraphs. The key is the last part
 * of the address, so `/hc/articles/margin-call` shows the entry 'margin-call', and a renamed key
 * no longer answers to links that use the old one. Keys go into the links of the article list as
 * they are, so they must need no escaping. Titles in that list and all paragraphs are escaped
 * before they are shown, so markup written here would appear as plain text. An id without an entry
 * still gets a page, with a title made from the id.
 */
type Article = { title: string; paragraphs: readonly string[] }

/** What the help centre can tell, by the ends of the addresses to which the app leads. */
export const ARTICLES: Readonly<Record<string, Article>> = {
  'contact-support': {
    title: 'How to reach us',
    paragraphs: [
      'Signed in, you can chat with us in the app: go to Account, then Support.',
      'You can also send us a request. We answer by email, as a rule within a day.',
      'We never ask for your password or for a code of your authenticator.',
    ],
  },
  '7078582415636': {
    title: 'Deposit crypto',
    paragraphs: [
      'Choose the asset and its network, and send to the address that the app shows.',
      'Make sure that you send over the same network. What is sent over another one may be lost.',
      'The deposit counts once the network has confirmed it.',
    ],
  },
  '6551972073364': {
    title: 'Withdraw crypto',
    paragraphs: [
      'Add the address to which you withdraw, and confirm it. Then choose the amount.',
      'A withdrawal that has left us can’t be taken back, so check the address twice.',
    ],
  },
  'verification-levels': {
    title: 'What each level of verification opens',
    paragraphs: [
      'The more we know about you, the more you may deposit, withdraw and trade.',
      'You find your level under Account, and go for the next one from there.',
    ],
  },
  'global-setting-lock': {
    title: 'The settings lock',
    paragraphs: [
      'While the lock is on, nobody can change how your account is protected, not even you.',
      'Once you ask to end it, it ends after the days that you chose.',
    ],
  },
  'authenticator-app': {
    title: 'Sign in with an authenticator app',
    paragraphs: [
      'The app on your phone shows a new code every 30 seconds. Only who has the phone can sign in.',
      'Keep the key that you got at the set-up: with it you can move to another phone.',
    ],
  },
  'margin-call': {
    title: 'When your margin runs low',
    paragraphs: [
      'If your positions lose, your margin level sinks. We warn you first, and close positions if it sinks further.',
      'Deposit more or close positions yourself to raise the level.',
    ],
  },
}
