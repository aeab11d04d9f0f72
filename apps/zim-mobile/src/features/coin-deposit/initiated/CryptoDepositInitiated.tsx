import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Button } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { DotsHorizontal } from '@veltra/design/icons/DotsHorizontal'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useNavigateToTransactionHistory } from '@veltra/portfolio/history/useNavigateToTransactionHistory'
import { InitiatedView } from './InitiatedView'

const KEY = 'Funding.cryptoDepositInitiated'

/** A coin is on its way to the exchange. */
export const CryptoDepositInitiated = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.CryptoDepositInitiated>()
  return (
    <InitiatedView
      actions={
        <Button
          emphasis="medium"
          iconStart={BackHistory}
          text={t(`${KEY}.viewTransactionHistory`)}
          onPress={useNavigateToTransactionHistory(assetId)}
        />
      }
    >
      <CircleIcon icon={DotsHorizontal} tone="warning" size="xl" />
      <Text type="heading4" textAlign="center">
        {t(`${KEY}.title`, { asset: getCommonAssetName(assetId) })}
      </Text>
      <Text tone="neutral" textAlign="center">
        {t(`${KEY}.subtitle`)}
      </Text>
    </InitiatedView>
  )
}
