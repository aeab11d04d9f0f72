import type { Ref } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { ConfirmationView, type TransferDetail } from '@veltra/common-components/transfer-views'
import { Info } from '@veltra/design/icons/Info'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Screen } from '@veltra/design/screen'
import { SwipeToConfirm, type SwipeButtonRef } from '@veltra/design/swipe-to-confirm'
import { Text } from '@veltra/design/text'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { getMode, WAYS, type InteracMethod } from '../ways'

interface InteracConfirmationViewProps {
  method: InteracMethod
  amount: number
  assetId: string
  infoList: readonly TransferDetail[]
  isConfirmLoading: boolean
  onBack: () => void
  onConfirm: () => void
  swipeRef: Ref<SwipeButtonRef>
}

/** What comes or goes, for the user to check and to confirm with a swipe. */
export const InteracConfirmationView = ({
  method,
  amount,
  assetId,
  infoList,
  isConfirmLoading,
  onBack,
  onConfirm,
  swipeRef,
}: InteracConfirmationViewProps) => {
  const { t } = useTranslation()
  const { title } = WAYS[getMode(method)]
  const { getFormattedValue } = useGetFormattedValueAndCommonName({ assetId })
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onBack={isConfirmLoading ? undefined : onBack} />}
      footer={
        <Layout gap={4} spacingHorizontal={5}>
          <SwipeToConfirm
            swipeRef={swipeRef}
            text={t('Shared.swipeToConfirm')}
            isLoading={isConfirmLoading}
            onComplete={onConfirm}
          />
        </Layout>
      }
    >
      <ConfirmationView
        assetId={assetId}
        amount={getFormattedValue(amount)}
        title={t(title)}
        infoList={infoList}
      >
        <Notification
          tone="info"
          icon={Info}
          spacingHorizontal={5}
          spacingBottom={5}
          text={
            <Trans
              i18nKey="Funding.interac.confirmation.nameDisclaimer"
              components={[<Text key="text" type="body2" />]}
            />
          }
        />
      </ConfirmationView>
    </Screen>
  )
}
