import { useTranslation } from 'react-i18next'
import { useDispatch } from 'react-redux'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Bolt } from '@veltra/design/icons/Bolt'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { setWithdrawalMethod } from '@veltra/funding/withdrawals/actions'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWithdrawalMethodInfo } from './useWithdrawalMethodInfo'

const NetworkRow = ({ method, assetId }: { method: WithdrawalMethod; assetId: string }) => {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { infoList } = useWithdrawalMethodInfo(method, assetId)
  const choose = () => {
    dispatch(setWithdrawalMethod(assetId, method))
    goBack()
  }
  return (
    <Card accessible onPress={choose}>
      <Layout gap={4}>
        <Layout horizontal align="center" gap={4}>
          <CircleIcon icon={method.name.includes('SWIFT') ? Transfer : Bolt} />
          <Layout shrink>
            <Text>{method.name}</Text>
          </Layout>
        </Layout>
        <Layout horizontal wrap gap={3}>
          {infoList.map(text => !!text && <Badge key={text} tone="neutral" text={text} />)}
        </Layout>
      </Layout>
    </Card>
  )
}

/** The ways by which the exchange can send money to the chosen bank account. */
export const FiatNetworkPanel = () => {
  const { t } = useTranslation()
  const { assetId, woMethods } = useParams<Routes.FiatNetworkPanel>()
  return (
    <BottomSheet title={t('Funding.fiat.withdrawal.fiatNetworkPanel.title')}>
      <Layout gap={3}>
        {woMethods.map(method => (
          <NetworkRow key={method.id ?? method.name} method={method} assetId={assetId} />
        ))}
      </Layout>
    </BottomSheet>
  )
}
