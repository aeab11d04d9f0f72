import type { ContentCard } from '@veltra/platform/localCards'

const DAY = 86_400

type Draft = Pick<ContentCard, 'id' | 'title' | 'cardDescription' | 'url' | 'extras'> & {
  daysAgo: number
  isPinned?: boolean
}

const DRAFTS: readonly Draft[] = [
  {
    id: 'rules-for-stakers',
    title: 'New terms for staking',
    cardDescription: 'Rewards are paid every week from now on.',
    daysAgo: 6,
    isPinned: true,
    extras: { tone: 'Warning', icon: 'Info' },
  },
  {
    // Open to Americans too, who may not stake.
    id: 'earn-with-usdc',
    title: 'USDC can earn for you',
    cardDescription: 'Put it to work, and get up to 4.5% a year.',
    url: 'veltrazim://goToStake',
    daysAgo: 0,
    extras: { Tone: 'positive', Icon: 'stake' },
  },
  {
    id: 'futures-open',
    title: 'More futures to trade',
    cardDescription: 'Twelve new contracts are open, and each has a market page of its own.',
    url: 'veltrazim://goToFutures',
    daysAgo: 2,
  },
  {
    id: 'safer-sign-in',
    title: 'Sign in more safely',
    cardDescription: 'With a second factor, your password alone opens nothing.',
    url: 'veltrazim://goToAccountSecurity',
    daysAgo: 9,
    extras: { tone: 'neutral', icon: 'key' },
  },
]

type Marks = Pick<ContentCard, 'viewed' | 'dismissed'>

/** What the messaging service has for each user, whom it knows by the name that the app gives. */
export function createCards(opened: number) {
  const marksOf = new Map<string, Map<string, Marks>>()

  const read = (user: string, id: string): Marks =>
    marksOf.get(user)?.get(id) ?? { viewed: false, dismissed: false }

  return {
    of: (user: string): ContentCard[] =>
      DRAFTS.map(({ daysAgo, isPinned = false, ...card }) => ({
        ...card,
        created: Math.round(opened) - daysAgo * DAY,
        pinned: isPinned,
        dismissible: !isPinned,
        ...read(user, card.id),
      })).filter(({ dismissed }) => !dismissed),

    mark(user: string, id: string, marks: Partial<Marks>): void {
      const known = marksOf.get(user) ?? new Map<string, Marks>()
      marksOf.set(user, known.set(id, { ...read(user, id), ...marks }))
    },
  }
}
