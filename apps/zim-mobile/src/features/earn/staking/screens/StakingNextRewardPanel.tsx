import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { earnAllocationByStrategyId, earnAllocationsConvertedAsset } from '@veltra/earn/selectors'
import { earnStrategyByIdSelector, getEarnYieldSourceOfAssetSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { RewardCountdown } from '../components/RewardCountdown'

const NO_AMOUNT = '--'

const WORDS = {
  staking: { leave: 'unstakeAsset', ifYouLeaveNow: 'ifYouUnstakeNow', goOn: 'continueUnstake' },
  opt_in_rewards: { leave: 'optOutAsset', ifYouLeaveNow: 'ifYouDeallocateNow', goOn: 'continueDeallocate' },
}

/** Tells who is about to leave a strategy which reward they give up by not waiting for it. */
export const StakingNextRewardPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const params = useParams<Routes.StakingNextReward>()
  const assetId = useParameterizedSelector(earnStrategyByIdSelector, params)?.asset ?? ''
  const assetName = useParameterizedSelector(assetSelector, { assetName: assetId })?.name ?? ''
  const source = useParameterizedSelector(getEarnYieldSourceOfAssetSelector, { assetName: assetId })
  const payout = useParameterizedSelector(earnAllocationByStrategyId, params)?.payout
  // The user may have changed the currency of the app since the amounts were told.
  const currency = useSelector(earnAllocationsConvertedAsset) ?? 'USD'
  const words = WORDS[source === 'staking' ? 'staking' : 'opt_in_rewards']
  const native = useGetFormattedValueAndCommonName({ assetId })
  const converted = useGetFormattedValueAndCommonName({ assetId: currency })

  const write = ({ getFormattedValue }: typeof native, amount?: string) =>
    Number(amount ?? 0) ? getFormattedValue(amount) : NO_AMOUNT
  const cancel = () => {
    trackEvent('Staking Next Reward Cancel Pressed')
    void sheet.current?.dismiss()
  }
  const goOn = () => {
    trackEvent('Staking Next Reward CTA Pressed')
    sheet.current?.leadTo(Routes.Staking, params)
  }
  return (
    <BottomSheet ref={sheet} title={t(`Staking.${words.leave}`, { asset: assetName })}>
      <Text type="body1" tone="neutral" textAlign="center">
        {t(`Staking.${words.ifYouLeaveNow}`, {
          baseAmount: write(native, payout?.estimated_reward?.native),
          baseAsset: getCommonAssetName(assetId),
          appCurrencyAmount: write(converted, payout?.estimated_reward?.converted),
          appCurrency: getCommonAssetName(currency),
        })}
      </Text>
      <Text type="body1" tone="neutral" textAlign="center" spacingTop={6} spacingBottom={3}>
        {t('Staking.nextRewardIn')}
      </Text>
      <RewardCountdown nextPayoutDateMs={payout ? new Date(payout.period_end).getTime() : 0} />
      <Layout gap={3} spacingTop={7}>
        <Button text={t('Shared.cancel')} onPress={cancel} />
        <Button emphasis="medium" text={t(`Staking.${words.goOn}`)} onPress={goOn} />
      </Layout>
    </BottomSheet>
  )
}
