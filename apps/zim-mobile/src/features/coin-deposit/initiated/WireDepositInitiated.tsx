import { useTranslation } from 'react-i18next'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { InitiatedView } from './InitiatedView'

const KEY = 'Funding.wireDepositInitiated'

/** The user has made a bank transfer. */
export const WireDepositInitiated = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.WireDepositInitiated>()
  return (
    <InitiatedView>
      <AssetIcon asset={assetId} size="xl" />
      <Text type="heading5" tone="neutral" textAlign="center">
        {t(`${KEY}.title`, { asset: assetId })}
      </Text>
      <Text type="heading4" textAlign="center">
        {t(`${KEY}.subtitle`)}
      </Text>
      <Text tone="neutral" textAlign="center">
        {t(`${KEY}.label`)}
      </Text>
    </InitiatedView>
  )
}
