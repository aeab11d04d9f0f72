import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import { useStakingInfoList } from '@veltra/earn/useStakingInfoList'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { StakingConfirmationView } from '../components/StakingConfirmationView'
import { withStrategy } from '../components/withStrategy'
import { useMove } from '../hooks/useMove'

/** Puts the amount to work once the user has checked it. */
export const StakingConfirmation = withStrategy(({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const { amount } = useParams<Routes.StakingConfirmation>()
  // Once the exchange has accepted the amount, it is a part of what earns, and would count twice.
  const [infoList] = useState(useStakingInfoList(strategy, amount))
  return (
    <StakingConfirmationView
      assetId={strategy.asset}
      amount={amount}
      title={t(isStrategyOnChain(strategy) ? 'Staking.stake' : 'Staking.allocate')}
      infoList={infoList.map(({ label, value, tone }) => [label, value, undefined, undefined, tone])}
      {...useMove('staking')}
    />
  )
})
