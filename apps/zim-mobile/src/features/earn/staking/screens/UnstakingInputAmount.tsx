import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { InputAmountView } from '@veltra/common-components/input-amount'
import { earnAllocationByStrategyId, getEarningAmount } from '@veltra/earn/selectors'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import { getUnbondingSeconds } from '@veltra/earn/terms'
import { describeApr, describePeriod } from '@veltra/earn/useStakingInfoList'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { withStrategy } from '../components/withStrategy'
import { useCutAmount } from '../hooks/useCutAmount'
import { useLeastAmount } from '../hooks/useLeastAmount'
import { useStakeFormat } from '../hooks/useStakeFormat'

const DAY = 86_400

/** What has yet to begin to earn can't be taken out. */
const getBonding = ({ amount_allocated: { pending, bonding } }: EarnAllocation) =>
  new NumberValue(pending?.native || 0).add(bonding?.native || 0)

/** A period that is no whole number of days is told roughly. */
const getRoughDays = (strategy: EarnStrategy) => {
  const days = (getUnbondingSeconds(strategy) ?? 0) / DAY
  return Number.isInteger(days) ? days : `≈ ${Math.round(days)}`
}

/** Who has less than the least amount can take out all of it. */
const useMinimum = (strategy: EarnStrategy, available: string) => {
  const minimum = useLeastAmount(strategy)
  return minimum.lt(available) ? minimum.toString() : available
}

/** Asks how much comes out of the strategy. */
export const UnstakingInputAmount = withStrategy(({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { id: strategyId, asset } = strategy
  const [amount, setAmount] = useState('')
  const allocation = useParameterizedSelector(earnAllocationByStrategyId, { strategyId })
  const bonding = allocation ? getBonding(allocation) : 0
  const available = useCutAmount(asset)(
    new NumberValue(allocation ? getEarningAmount(allocation) : 0).subtract(bonding),
  )
  const minimum = useMinimum(strategy, available)
  const { formatter, formatWithName } = useStakeFormat(asset)
  const amountError = useAmountError({
    assetId: asset,
    amount,
    maxNumber: available,
    minNumber: minimum,
    numFormatter: formatter,
  })
  const isTooMuch = Number(available) <= 0 || new NumberValue(amount).gt(available)
  const bondingText =
    Number(bonding) > 0 ? t('Staking.stillBonding', { amount: formatWithName(bonding) }) : undefined
  const errorText = (isTooMuch && bondingText) || amountError
  const isOnChain = isStrategyOnChain(strategy)
  const apr = describeApr(strategy)
  const period = describePeriod(t, strategy, getRoughDays(strategy))

  return (
    <InputAmountView
      asset={getCommonAssetName(asset)}
      descriptionKey={isOnChain ? 'Staking.unstake' : 'Staking.deallocate'}
      onBack={goBack}
      amount={amount}
      setAmount={setAmount}
      onMaxPress={() => {
        trackEvent('Unstaking Max Amount Pressed', { asset, strategyId })
        setAmount(available)
      }}
      hint={errorText === bondingText ? undefined : bondingText}
      errorText={errorText ?? undefined}
      infoList={[
        [
          isOnChain ? 'Staking.availableToUnstake' : 'Staking.balance',
          allocation?.amount_allocated.total.native ? formatWithName(available) : DISPLAY_NULL_NUMBER,
        ],
        [apr.label, apr.value],
        [period.label, period.value],
      ]}
      reviewPressDisabled={!!errorText}
      onReviewPress={() =>
        // "5." and ".5" are no amounts to the exchange.
        navigate(Routes.UnstakingConfirmation, { strategyId, amount: new NumberValue(amount).toString() })
      }
    />
  )
})
