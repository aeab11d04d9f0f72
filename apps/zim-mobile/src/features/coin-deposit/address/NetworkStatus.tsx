import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Wifi } from '@veltra/design/icons/Wifi'
import { Notification } from '@veltra/design/notification'

const KEY = 'Funding.depositInformation'

interface NetworkStatusProps {
  assetId: string
  /** As the exchange's status page has it; absent while all is well. */
  status?: string
}

/** Tells of trouble with the network, which keeps deposits waiting. */
export const NetworkStatus = ({ assetId, status }: NetworkStatusProps) => {
  const { t } = useTranslation()
  if (!status || status === 'operational') return null
  return (
    <Notification
      icon={Wifi}
      title={t(`${KEY}.networkIssue`)}
      text={t([`${KEY}.networkIssues_${status}`, `${KEY}.networkIssues`], {
        assetId: getCommonAssetName(assetId),
      })}
      tone={status === 'major_outage' ? 'negative' : 'warning'}
    />
  )
}
