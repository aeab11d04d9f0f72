import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useAmountError } from '@veltra/common-components/hooks/useAmountError'
import { InputAmountView } from '@veltra/common-components/input-amount'
import { isStrategyOnChain } from '@veltra/earn/strategies'
import { describeTerms } from '@veltra/earn/useStakingInfoList'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { freeSpotBalanceSelector } from '@veltra/portfolio/balances/selectors'
import { useHeldByOrders } from '@veltra/portfolio/balances/useHeldByOrders'
import { StakingInputDisclaimer } from '../components/StakingInputDisclaimer'
import { withStrategy } from '../components/withStrategy'
import { useCutAmount } from '../hooks/useCutAmount'
import { useLeastAmount } from '../hooks/useLeastAmount'
import { useStakeFormat } from '../hooks/useStakeFormat'

/** Asks how much goes into the strategy. */
export const StakingInputAmount = withStrategy(({ strategy }: { strategy: EarnStrategy }) => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const { amount: suggested } = useParams<Routes.StakingInputAmount>()
  const { id: strategyId, asset } = strategy
  const cut = useCutAmount(asset)
  const [amount, setAmount] = useState(suggested ? cut(suggested) : '')
  const free = useParameterizedSelector(freeSpotBalanceSelector, { assetName: asset })
  /** Empty while nobody knows. */
  const available = free === null ? '' : cut(free)
  const minimum = useLeastAmount(strategy)
  const { formatter, formatWithName } = useStakeFormat(asset)
  const errorText = useAmountError({
    assetId: asset,
    amount,
    maxNumber: available,
    minNumber: minimum.toString(),
    numFormatter: formatter,
  })
  useEffect(() => {
    if (errorText) trackEvent('Staking Input Error', { error: errorText })
  }, [errorText])

  const fillMaximum = () => {
    trackEvent('Staking Max Amount Pressed', { asset })
    setAmount(available)
  }
  return (
    <InputAmountView
      asset={getCommonAssetName(asset)}
      descriptionKey={isStrategyOnChain(strategy) ? 'Staking.stake' : 'Staking.allocate'}
      onBack={goBack}
      amount={amount}
      setAmount={setAmount}
      onMaxPress={available ? fillMaximum : undefined}
      hint={useHeldByOrders(asset)}
      errorText={errorText ?? undefined}
      infoList={[
        ['Staking.availableBalance', formatWithName(available), { loading: available === '' }],
        ...describeTerms(t, strategy).map(({ label, value }) => [label, value] as const),
      ]}
      reviewPressDisabled={!!errorText}
      onReviewPress={() =>
        // "5." and ".5" are no amounts to the exchange.
        navigate(Routes.StakingConfirmation, { strategyId, amount: new NumberValue(amount).toString() })
      }
    >
      <StakingInputDisclaimer asset={asset} />
    </InputAmountView>
  )
})
