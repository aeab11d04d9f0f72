import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { fundingMethodNameMapperSelector } from '@veltra/app-shared/flags/featureSelectors'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { useEffectOnce } from '@veltra/common-components/hooks/useEffectOnce'
import { ListState, useLoadedRows } from '@veltra/common-components/list-state'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { renameFundingMethod } from '@veltra/funding/details/displayNames'
import { loadWithdrawalMethods } from '@veltra/funding/withdrawals/actions'
import { withdrawalMethodsSelector } from '@veltra/funding/withdrawals/selectors'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'

const MethodRow = ({ method, assetId }: { method: WithdrawalMethod; assetId: string }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const mapper = useSelector(fundingMethodNameMapperSelector)
  const { formatToParts } = useParameterizedSelector(AssetFormatter, { assetId })
  const write = (amount?: string | number) => formatToParts(Number(amount ?? 0)).formattedValue
  const { name, name_display = '', withdrawal_network_info } = method
  const asset = getCommonAssetName(assetId)

  return (
    <Card accessible onPress={() => navigate(Routes.AddressInfoInput, { assetId, method })}>
      <Layout horizontal align="center" justify="between" gap={4}>
        <Layout shrink>
          <Text type="heading5" accessibilityRole="text" aria-level={undefined}>
            {renameFundingMethod(name, assetId, withdrawal_network_info?.network, name_display, mapper)}
          </Text>
        </Layout>
        <Layout align="end">
          <Text textAlign="right">
            {t('Funding.newAddress.methodMin', { asset, min: write(method.min_amount) })}
          </Text>
          <Text textAlign="right" tone="neutral">
            {t('Funding.newAddress.methodFee', { asset, fee: write(method.fee) })}
          </Text>
        </Layout>
      </Layout>
    </Card>
  )
}

/** The ways by which a coin can leave the exchange, of which a new address needs one. */
export const AddressMethodPanel = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.AddressMethodPanel>()
  const dispatch = useDispatch()
  const load = loadWithdrawalMethods(assetId)
  useEffectOnce(() => void dispatch(load))
  const methods = useLoadedRows(
    useParameterizedSelector(withdrawalMethodsSelector, { assetName: assetId }),
    load,
  )
  return (
    <BottomSheet title={t('Funding.newAddress.withdrawalMethod')}>
      <ListState of={methods} empty={t('Components.emptyResult.title')}>
        {rows => (
          <Layout gap={3}>
            {rows.map(method => (
              <MethodRow key={method.name} method={method} assetId={assetId} />
            ))}
          </Layout>
        )}
      </ListState>
    </BottomSheet>
  )
}
