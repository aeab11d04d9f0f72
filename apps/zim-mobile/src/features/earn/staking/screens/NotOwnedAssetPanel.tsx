import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { withPercentSign } from '@veltra/app-shared/formatting/numberFormatter'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { ButtonRow } from '@veltra/design/button-group'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { formatAPR, getStrategiesCombinedAPR } from '@veltra/earn/apr'
import { earnStrategiesForAssetSelector, getEarnYieldSourceOfAssetSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useHeldByOrders } from '@veltra/portfolio/balances/useHeldByOrders'
import { useGetAsset } from '../hooks/useGetAsset'

/** Offers to buy or deposit an asset of which the user has too little to earn with it. */
export const NotOwnedAssetPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const { assetId } = useParams<Routes.NotOwnedAssetPanel>()
  const ofAsset = { assetName: assetId }
  const asset = useParameterizedSelector(assetSelector, ofAsset)
  const source = useParameterizedSelector(getEarnYieldSourceOfAssetSelector, ofAsset)
  const strategies = useParameterizedSelector(earnStrategiesForAssetSelector, ofAsset)
  const { buy, deposit, canDeposit } = useGetAsset(assetId)
  const reasons = [
    t(buy ? 'Staking.notEnoughAssetToStake' : 'Staking.notEnoughAssetToStakeNotBuyable', {
      assetId: getCommonAssetName(assetId),
    }),
    useHeldByOrders(assetId),
  ]
  const closeAnd = (go: () => void) => () => sheet.current?.leadOn(go)
  return (
    <BottomSheet ref={sheet}>
      <Layout align="center" gap={3} spacingBottom={7}>
        {asset && (
          <>
            <AssetIcon asset={assetId} size="xl" />
            <Text type="heading5" textAlign="center">
              {t(source === 'staking' ? 'Staking.stakeAsset' : 'Staking.optInAsset', { asset: asset.name })}
            </Text>
          </>
        )}
        <Text type="body1" tone="neutral" textAlign="center">
          {reasons.filter(Boolean).join(' ')}
        </Text>
        <Text type="body2" tone="neutral" spacingTop={5}>
          {t('Staking.yearlyRewards')}
        </Text>
        <Text type="heading2" tone="positive">
          {withPercentSign(formatAPR(getStrategiesCombinedAPR(strategies)))}
        </Text>
      </Layout>
      <ButtonRow>
        {buy && <Button emphasis="medium" text={t('Staking.buy')} onPress={closeAnd(buy)} />}
        <Button
          emphasis="medium"
          text={t('Funding.deposit')}
          disabled={!canDeposit}
          onPress={closeAnd(deposit)}
        />
      </ButtonRow>
    </BottomSheet>
  )
}
