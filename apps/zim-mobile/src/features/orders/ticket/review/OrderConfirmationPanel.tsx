import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { BottomSheet, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useConstCallback } from '@veltra/design/hooks'
import { StakingBannerContextProvider } from '@veltra/earn/stakingBanner/StakingBannerContext'
import { useStakingBannerInfo } from '@veltra/earn/stakingBanner/useStakingBannerInfo'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useIsReopened } from '@veltra/order-form/useIsReopened'
import { showDialog } from '@veltra/platform/dialogs'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useConfirmation } from './hooks/useConfirmation'
import { OrderSummary } from './summary/OrderSummary'

/** Tells that the order to be edited was filled or canceled meanwhile. */
const useLeaveWithoutOrder = (isMissing: boolean) => {
  const { t } = useTranslation()
  const { setRoutes } = useNavigation()
  const leave = useConstCallback(() => {
    void showDialog({
      title: t('Errors.Order_Unknown_order.title'),
      message: t('Errors.Order_Unknown_order.message'),
    })
    setRoutes(routes => routes.slice(0, 1))
  })
  useEffect(() => {
    if (isMissing) leave()
  }, [isMissing, leave])
}

/** The review of a new order or an edit, before it is sent. */
export const OrderConfirmationPanel = () => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const stakingBanner = useStakingBannerInfo()
  const { tradeDetails, outcome, priceJump, isReached, status, isInsideModal, confirm, dismiss, finish } =
    useConfirmation()
  useEffect(dismissKeyboard, [])
  const isReopened = useIsReopened()
  useLeaveWithoutOrder(!tradeDetails && !isReopened)
  if (!tradeDetails || isReopened) return null
  return (
    <StakingBannerContextProvider {...stakingBanner} bottomSheetRef={sheet}>
      <BottomSheet
        ref={sheet}
        accessibilityLabel={t('CreateTrade.title')}
        isInsideModal={isInsideModal}
        disableInteraction={status.name === 'sending'}
        onDismiss={dismiss}
      >
        <OrderSummary
          tradeDetails={tradeDetails}
          orderStatus={status}
          outcome={outcome}
          priceJump={priceJump}
          isReached={isReached}
          onDone={finish}
          onSwipeComplete={confirm}
        />
      </BottomSheet>
    </StakingBannerContextProvider>
  )
}
