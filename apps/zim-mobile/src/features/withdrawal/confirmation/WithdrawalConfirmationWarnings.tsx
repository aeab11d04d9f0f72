import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { FundingMode } from '@veltra/funding/fundingMode'
import { useFundingSDKFeatureFlagTyped } from '@veltra/funding/sdk/flags'
import { PortableText } from '@veltra/funding/warnings/PortableText'
import { useCMSNetworkWarnings } from './useCMSNetworkWarnings'

const WARNING = { tone: 'warning', icon: Warning } as const

const OwnWarnings = ({ method }: { method: WithdrawalMethod }) => {
  const { t } = useTranslation()
  const network = method.withdrawal_network_info?.network
  if (!network) return null
  const asset = getCommonAssetName(method.asset)
  return (
    <>
      <Notification
        {...WARNING}
        text={t('Funding.withdrawWarnings.descriptionNetwork', { asset, network })}
      />
      {asset === 'ETH' && network === 'Polygon' && (
        <Notification {...WARNING} text={t('Funding.withdrawWarnings.networkPolygonWeth')} />
      )}
    </>
  )
}

const WarningsOfContentService = ({ method }: { method: WithdrawalMethod }) => {
  const asset = getCommonAssetName(method.asset)
  const { data } = useCMSNetworkWarnings({ mode: FundingMode.Withdraw, asset, method })
  if (!data) return <OwnWarnings method={method} />
  return data.map((warning, place) => (
    <PortableText
      key={place}
      value={warning}
      renderParagraph={(content, paragraph) => <Notification key={paragraph} {...WARNING} text={content} />}
    />
  ))
}

/** What would be lost on another network. */
export const WithdrawalConfirmationWarnings = ({ method }: { method: WithdrawalMethod }) => {
  const isOfContentService = useFundingSDKFeatureFlagTyped('enableNetworkWarningsFromSanity') === true
  const Warnings = isOfContentService ? WarningsOfContentService : OwnWarnings
  return (
    <Layout gap={3}>
      <Warnings method={method} />
    </Layout>
  )
}
