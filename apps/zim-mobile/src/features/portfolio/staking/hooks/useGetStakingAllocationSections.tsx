import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { ErrorState } from '@veltra/common-components/empty-states'
import {
  earnAllocationsItemsNoFlexSelector,
  portfolioBalanceEarnHasErrorSelector,
} from '@veltra/earn/selectors'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import type { ConversionFunctions } from '@veltra/portfolio/balances/conversion'
import { hasNoBalancesSelector } from '@veltra/portfolio/balances/selectors'
import { BalanceLoadingRow } from '../../components/rows/BalanceLoadingRow'
import { SectionSlice } from '../../components/SectionSlice'
import type { PortfolioSection } from '../../sections'
import { StakingAllocationRow } from '../components/StakingAllocationRow'
import type { StakingBalance } from '../stakingBalances'
import { useStakingBalancesOrder } from './useStakingBalancesOrder'

const SECTIONS = [
  { kind: 'offChain', title: 'Portfolio.offChain', error: 'Portfolio.errors.couldNotLoadOptInRewards' },
  { kind: 'onChain', title: 'Portfolio.staked', error: 'Portfolio.errors.couldNotLoadStaking' },
] as const

/** What earns by itself is listed elsewhere. */
const isAnythingAllocatedSelector = (state: RootState) => !!earnAllocationsItemsNoFlexSelector(state)?.length

/**
 * What the user has allocated, as sections of a page; none for what there is nothing of. A load that failed takes no rows
 * away, and never looks as if nothing were allocated.
 */
export const useGetStakingAllocationSections = (
  conversionFunctions: ConversionFunctions,
  /** The strategies are on their way for the first time. */
  isLoading: boolean,
): readonly PortfolioSection<StakingBalance>[] => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const balances = useStakingBalancesOrder(conversionFunctions)
  const hasError = useSelector(portfolioBalanceEarnHasErrorSelector)

  const isAnythingAllocated = useSelector(isAnythingAllocatedSelector)
  const areBalancesAwaited = useSelector(hasNoBalancesSelector) === null
  // Nothing is listed before balances and strategies have come, though it is known already that something is allocated.
  const isAwaited = isAnythingAllocated && (areBalancesAwaited || isLoading)

  const hasRows = SECTIONS.some(({ kind }) => balances[kind].length > 0)
  const isTold = (hasError || isAwaited) && !hasRows
  const drawFooter = (error: string) => {
    if (hasError) return <ErrorState.Container containerType="Bottom" spacingHorizontal={3} copy={t(error)} />
    return (
      isAwaited && (
        <SectionSlice isLast>
          <BalanceLoadingRow isLast />
        </SectionSlice>
      )
    )
  }
  return SECTIONS.filter(({ kind }) => balances[kind].length > 0 || (isTold && kind === 'onChain')).map(
    ({ kind, title, error }) => ({
      title: t(title),
      data: balances[kind],
      keyExtractor: ({ strategyId }) => `staking-balances-${strategyId}`,
      renderItem: ({ item: { strategyId, balance, ...item }, index }) => {
        const isLast = !hasError && index === balances[kind].length - 1
        return (
          <SectionSlice isLast={isLast}>
            <StakingAllocationRow
              {...item}
              totalAssetBalance={Number(balance)}
              index={index}
              isLast={isLast}
              onPress={() => navigate(Routes.StakedAssetPanel, { strategyId })}
            />
          </SectionSlice>
        )
      },
      footer: drawFooter(error),
    }),
  )
}
