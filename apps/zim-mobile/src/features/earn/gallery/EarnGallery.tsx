import { useState } from 'react'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { AutoEarnHeaderItem } from '../auto-earn/components/AutoEarnHeaderItem'
import { AutoEarnItem } from '../auto-earn/components/AutoEarnItem'
import { AutoEarnSelectionItem } from '../auto-earn/components/AutoEarnSelectionItem'
import { RewardCountdown } from '../staking/components/RewardCountdown'

const HOUR = 3_600_000

export const EarnGallery = () => {
  const [isSelected, setIsSelected] = useState(true)
  const [payday] = useState(() => Date.now() + HOUR)
  return (
    <>
      <Specimens title="time until a reward">
        <RewardCountdown nextPayoutDateMs={payday} />
      </Specimens>
      <Specimens title="auto earn: what speaks for it, what earns, what can be left out">
        <Layout flex gap={4}>
          <AutoEarnHeaderItem title="Nothing is locked" description="Trade what earns at any time." />
          <AutoEarnItem assetId="SOL" source="staking" apr={{ low: '4', high: '6' }} />
          <AutoEarnItem assetId="USD" source="opt_in_rewards" />
          <AutoEarnSelectionItem
            title="Staking rewards"
            description="Your coins help to keep their networks safe."
            eligibleAssetsCount={2}
            selected={isSelected}
            onToggle={() => setIsSelected(!isSelected)}
          />
        </Layout>
      </Specimens>
    </>
  )
}
