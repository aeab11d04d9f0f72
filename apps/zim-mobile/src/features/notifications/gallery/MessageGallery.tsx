import { useState } from 'react'
import { Layout } from '@veltra/design/layout'
import type { ContentCard as Card } from '@veltra/platform/customerMessaging'
import { ContentCard } from '../center/cards/ContentCard'

const CARD: Omit<Card, 'created'> = {
  id: 'sample',
  title: 'Your DOT can earn for you',
  cardDescription: 'Stake it, and get up to 15% a year.',
  pinned: false,
  viewed: true,
  dismissed: false,
  dismissible: true,
}
const LOOKS: readonly Record<string, string>[] = [
  {},
  { tone: 'positive', icon: 'stake' },
  { tone: 'warning', icon: 'info' },
]

export const MessageGallery = () => {
  const [created] = useState(() => Date.now() / 1000)
  return (
    <Layout gap={3}>
      {LOOKS.map(extras => (
        <ContentCard key={extras.tone} card={{ ...CARD, created, extras }} />
      ))}
      <ContentCard card={{ ...CARD, created: 0, dismissible: false, extras: { tone: 'negative' } }} />
    </Layout>
  )
}
