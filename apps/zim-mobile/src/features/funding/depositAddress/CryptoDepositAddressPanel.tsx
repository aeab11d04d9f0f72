import { useTranslation } from 'react-i18next'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { MethodsLoad } from '@veltra/funding/components/MethodsLoad'
import { SelectNetworkList } from '@veltra/funding/components/SelectNetworkList'
import { FundingSDKListItemGroupingMode } from '@veltra/funding/methods/kinds'
import { fundingSDKListItemHelpers } from '@veltra/funding/methods/listItemHelpers'
import type { FundingSDKListItem } from '@veltra/funding/methods/types'
import { useFundingSDKGroupedListItems, useFundingSDKState } from '@veltra/funding/sdk/useFundingSDKState'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { CryptoMethodsList } from '../choice/components/CryptoMethodsList'

interface RowsProps {
  assetId: string
  onSelect: (item: FundingSDKListItem) => void
}

const NetworkRows = ({ assetId, onSelect }: RowsProps) => {
  const { t } = useTranslation()
  const groups = useFundingSDKGroupedListItems(FundingSDKListItemGroupingMode.NetworksOfAsset)
  return (
    <Layout gap={5}>
      <Text type="caption1" textAlign="center">
        {t('Funding.selectCryptoFundingNetwork.deposit.body', { asset: assetId })}
      </Text>
      {groups?.map(({ groupTitle, items }) => (
        <SelectNetworkList key={groupTitle} networks={items} onSelect={onSelect} />
      )) ?? <MethodsLoad />}
    </Layout>
  )
}

const MethodRows = ({ onSelect }: RowsProps) => {
  const groups = useFundingSDKGroupedListItems(FundingSDKListItemGroupingMode.MethodsOfNetwork)
  return (
    groups?.map(({ groupTitle, items }) => (
      <CryptoMethodsList key={groupTitle} methods={items} onPress={onSelect} />
    )) ?? <MethodsLoad />
  )
}

const KINDS = {
  network: { title: 'Funding.selectNetwork', Rows: NetworkRows },
  method: { title: 'Funding.selectMethod', Rows: MethodRows },
}

/** Changes the network or the method of a deposit address. The instructions of the new one decide whether that holds. */
export const CryptoDepositAddressPanel = () => {
  const { t } = useTranslation()
  const { assetId, mode } = useParams<Routes.CryptoDepositAddressPanel>()
  const { goBack, replace } = useNavigation()
  const [before, setState] = useFundingSDKState()
  const { title, Rows } = KINDS[mode]

  const select = (item: FundingSDKListItem) => {
    const method = fundingSDKListItemHelpers.getFirstSDKMethod(item)
    if (!method) return
    if (method.name === before.method) return goBack()
    replace(Routes.CryptoDepositInstructionsPanel, { assetId, onDismiss: () => setState(before) })
    setState({ method: method.name, network: method.crypto?.networkName })
  }
  return (
    <BottomSheet scrollable title={t(title)}>
      <Rows assetId={assetId} onSelect={select} />
    </BottomSheet>
  )
}
