import type { ReactNode, Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { ConfirmationView, type TransferDetail } from '@veltra/common-components/transfer-views'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { SwipeToConfirm, type SwipeButtonRef } from '@veltra/design/swipe-to-confirm'
import { useFlowControls } from '../hooks/useFlowControls'
import { useStakeFormat } from '../hooks/useStakeFormat'
import { CanadianNotice } from './CanadianNotice'

interface StakingConfirmationViewProps {
  /** The exchange's code. */
  assetId: string
  /** A decimal text. */
  amount: string
  title: string
  body?: ReactNode
  infoList?: readonly TransferDetail[]
  children?: ReactNode
  /** The request runs, and nobody leaves before its answer. */
  isConfirmLoading: boolean
  onConfirm: () => void
  swipeRef: Ref<SwipeButtonRef>
}

/** What goes into a strategy or comes out of it, for the user to check and to confirm with a swipe. */
export const StakingConfirmationView = ({
  assetId,
  amount,
  isConfirmLoading,
  onConfirm,
  swipeRef,
  children,
  ...view
}: StakingConfirmationViewProps) => {
  const { t } = useTranslation()
  const { format } = useStakeFormat(assetId)
  const controls = useFlowControls()
  return (
    <Screen
      scrollable
      header={<Screen.NavBar {...(!isConfirmLoading && controls)} />}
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
      <ConfirmationView assetId={assetId} amount={format(amount)} {...view}>
        <Layout gap={5} spacingBottom={5}>
          {children}
          <CanadianNotice />
        </Layout>
      </ConfirmationView>
    </Screen>
  )
}
