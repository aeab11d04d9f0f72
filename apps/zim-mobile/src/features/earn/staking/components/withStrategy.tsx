import type { ComponentType } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { ListState, useLoadedRows } from '@veltra/common-components/list-state'
import { Screen } from '@veltra/design/screen'
import { earnListAllocations, earnListStrategies } from '@veltra/earn/actions'
import { earnAllocationsHaveLoadedSelector, earnStrategyByIdSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useFlowControls } from '../hooks/useFlowControls'

interface OfStrategy {
  strategy: EarnStrategy
}

const BOTH = [earnListStrategies(), earnListAllocations()]

/** A screen about the strategy of its route, which shows once that and what the user has in it are known. */
export const withStrategy = (View: ComponentType<OfStrategy>) => () => {
  const { t } = useTranslation()
  const { strategyId } = useParams<Routes.StakingInputAmount>()
  const strategy = useParameterizedSelector(earnStrategyByIdSelector, { strategyId })
  const areAllocationsKnown = useSelector(earnAllocationsHaveLoadedSelector)
  const isThere = strategy && areAllocationsKnown
  const strategies = useLoadedRows(isThere ? [strategy] : null, ...BOTH)
  const controls = useFlowControls()
  if (isThere) return <View strategy={strategy} />
  return (
    <Screen header={<Screen.NavBar {...controls} />}>
      <ListState of={strategies} empty={t('Staking.strategyMissing')}>
        {() => null}
      </ListState>
    </Screen>
  )
}
