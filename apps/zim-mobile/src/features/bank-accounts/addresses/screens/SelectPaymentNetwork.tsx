import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import { fundingMethodDisplayMapperSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { Bank } from '@veltra/design/icons/Bank'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { FundingMethodItem } from '@veltra/funding/components/FundingMethodItem'
import { generatedDepositMethodsForAssetSelector } from '@veltra/funding/deposits/selectors'
import { getFeeText, getFundingDisplayNames, getMinimumAmountText } from '@veltra/funding/methodTexts'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'

/** The ways in which a currency can be paid in, for the bank details to follow. */
export const SelectPaymentNetwork = () => {
  const { t } = useTranslation()
  const { assetId, onSelect } = useParams<Routes.SelectPaymentNetwork>()
  const sheet = useBottomSheetRef()
  const methods = useParameterizedSelector(generatedDepositMethodsForAssetSelector, { assetName: assetId })
  const displayMapper = useSelector(fundingMethodDisplayMapperSelector)
  const formatter = useParameterizedSelector(AssetFormatter, { assetId })
  const assetName = getCommonAssetName(assetId)
  useEffectOnce(() => trackEvent('Payment network sheet opened'))

  const getTitle = (method: DepositMethod) => {
    const { name, transferMethod } = getFundingDisplayNames(method, assetId, displayMapper ?? {})
    if (!transferMethod) return name
    // Without a name of its own, the transfer goes by that of the method, which holds the bank's.
    return transferMethod.includes(name) ? transferMethod : `${name} (${transferMethod})`
  }
  return (
    <BottomSheet ref={sheet} scrollable title={t('Funding.bankDetails.selectGatewayTitle')}>
      <Layout gap={3}>
        {methods.map(method => (
          <FundingMethodItem
            key={method.name}
            icon={Bank}
            title={getTitle(method)}
            fee={getFeeText(method, formatter, assetName, t)}
            limit={getMinimumAmountText(method, formatter, assetName, t)}
            onPress={() => {
              onSelect(method.name)
              void sheet.current?.dismiss()
            }}
          />
        ))}
      </Layout>
    </BottomSheet>
  )
}
