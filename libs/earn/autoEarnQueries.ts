import { useQuery, type UseQueryResult } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import { listAllocations, listStrategies } from '@veltra/api/operations/earnings'
import { queryOf } from '@veltra/api/queryOf'
import { quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { autoEarnEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { respectPause } from '@veltra/framework/retryTimer'
import {
  autoEarnAllocationsSelector,
  autoEarnAssetsSelector,
  autoEarnMetadataSelector,
  autoEarnStrategiesSelector,
  isWorthAllocating,
} from './autoEarn'
import { useAutoEarnSettings } from './autoEarnSettings'
import { earnStrategiesSelector } from './strategies'

interface AutoEarnOptions {
  /** Without it only what has been loaded already is read. */
  enabled: boolean
  /** The fields of the result that render the caller again; all that it reads unless told otherwise. */
  notifyOnChangeProps?: ('data' | 'isFetching' | 'isLoading')[]
}

const PAUSE_AFTER_FAILURE = 10_000

/** What failed to load is asked for until it comes. */
const UNTIL_IT_COMES = {
  refetchInterval: ({ state }: { state: { status: string; error: unknown } }) =>
    state.status === 'error' && respectPause(PAUSE_AFTER_FAILURE, state.error),
}

/** Nobody waits for what has failed once, though it is asked for again. */
const isAwaited = ({ isLoading, errorUpdateCount }: Pick<UseQueryResult, 'isLoading' | 'errorUpdateCount'>) =>
  isLoading && errorUpdateCount === 0

const useAutoEarnStrategies = (options: AutoEarnOptions) =>
  useQuery({
    ...queryOf(listStrategies),
    select: ({ result }) => autoEarnStrategiesSelector(result),
    ...UNTIL_IT_COMES,
    ...options,
  })

/** Valued in the user's currency, in which their sums are shown. */
const useAutoEarnAllocations = (options: AutoEarnOptions) => {
  const query = { converted_asset: useSelector(quoteSelector) }
  return useQuery({
    ...queryOf(listAllocations, { query }),
    select: ({ result }) => autoEarnAllocationsSelector(result),
    ...UNTIL_IT_COMES,
    ...options,
  })
}

/** What earns by itself, by asset. */
export const useAutoEarnAssets = (options: AutoEarnOptions) => {
  const strategies = useAutoEarnStrategies(options)
  const allocations = useAutoEarnAllocations(options)
  const { refetch: refetchStrategies } = strategies
  const { refetch: refetchAllocations } = allocations
  return {
    ...autoEarnAssetsSelector({ strategies: strategies.data, allocations: allocations.data?.allocations }),
    rewardsCurrency: allocations.data?.currency,
    /** Without it the sums say nothing. */
    isKnown: !!strategies.data && !!allocations.data,
    isLoading: isAwaited(strategies) || isAwaited(allocations),
    isFetching: strategies.isFetching || allocations.isFetching,
    refetch: () => {
      void refetchStrategies()
      void refetchAllocations()
    },
    refetchStrategies,
    refetchAllocations,
  }
}

/** From which sources assets can earn by themselves, and from which the user lets them. */
export const useAutoEarnMetadata = ({ enabled }: Pick<AutoEarnOptions, 'enabled'>) => {
  const strategies = useAutoEarnStrategies({ enabled })
  const { sources, ...settings } = useAutoEarnSettings(enabled)
  const metadata = autoEarnMetadataSelector({ strategies: strategies.data })
  return {
    ...metadata,
    isStakingAutoEarnActive: !!sources?.includes('staking'),
    isOptInRewardsAutoEarnActive: !!sources?.includes('opt_in_rewards'),
    isAutoEarnActive: !!sources?.length,
    isAutoEarnAvailableToUser:
      metadata.isStakingAutoEarnAvailable || metadata.isOptInRewardsAutoEarnAvailable,
    /** Nobody knows yet what is on offer, or what is switched on. */
    isLoading: !strategies.data || !sources,
    isError: strategies.isError || settings.isError,
    refetch: () => {
      void strategies.refetch()
      void settings.refetch()
    },
    isPending: settings.isPending,
    toggleAutoEarnSource: settings.toggleAutoEarnSource,
    updateAutoEarnSource: settings.updateAutoEarnSource,
  }
}

/** Tells which assets to offer for earning: none that earn as much by themselves. */
export const useIsWorthAllocating = () => {
  const isEnabled = useSelector(autoEarnEnabledSelector)
  const strategies = useSelector(earnStrategiesSelector) ?? []
  const { sources = [] } = useAutoEarnSettings(isEnabled)
  return (asset: string) => !isEnabled || isWorthAllocating(strategies, sources, asset)
}
