import { useState } from 'react'
import { Star } from '../icons/Star'
import { Layout } from '../layout'
import { Tabs, type Tab, type TabsProps } from '../tabs'
import { Specimens } from './Specimens'

const MARKETS: Tab[] = [
  { id: 'favorites', label: '', icon: Star, accessibilityLabel: 'Favorites' },
  { id: 'all', label: 'All markets' },
  { id: 'margin', label: 'Margin', badgeEnd: { text: '10x', tone: 'primary' } },
  { id: 'futures', label: 'Futures', badgeEnd: { text: 'New', tone: 'positive' } },
  { id: 'gainers', label: 'Top gainers' },
  { id: 'losers', label: 'Top losers' },
  { id: 'new', label: 'Recently added' },
]

const Stateful = ({ selectedTabId, ...props }: Omit<TabsProps, 'onChange'>) => {
  const [selected, setSelected] = useState(selectedTabId)
  return (
    <Layout flex>
      <Tabs {...props} selectedTabId={selected} onChange={setSelected} />
    </Layout>
  )
}

export const TabsGallery = () => (
  <>
    <Specimens title="icon and badges">
      <Stateful tabs={MARKETS} selectedTabId="margin" />
    </Specimens>
    <Specimens title="scrolled to the selected tab">
      <Stateful tabs={MARKETS} selectedTabId="losers" scrollToTabOnLayout spacingHorizontal={5} />
    </Specimens>
  </>
)
