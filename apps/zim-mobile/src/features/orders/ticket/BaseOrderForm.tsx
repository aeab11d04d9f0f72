import { memo, useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { BOTTOM_SHEET_SPACING } from '@veltra/common-components/bottom-sheet'
import { FloatingPanel, type FloatingPanelRef } from '@veltra/common-components/floating-panel'
import {
  MARKET_DETAILS_ANDROID_ANCHOR_POINT,
  useOrderFormStops,
} from '@veltra/common-components/hooks/useOrderFormStops'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { useKeyboardHeight } from '@veltra/common-components/KeyboardHeight'
import { Layout } from '@veltra/design/layout'
import { Footer } from '@veltra/order-form/Footer'
import { hasScreenKeyboard, isTyping as isInField } from '@veltra/platform/keyboard'
import { useDisableKeyboardController } from '@veltra/platform/keyboardController'
import { isAndroid } from '@veltra/platform/os'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { BuySellButton as FuturesBuySellButton } from '../futures/components/BuySellButton'
import { Header as FuturesHeader } from '../futures/components/Header'
import { FuturesOrderForm } from '../futures/FuturesOrderForm'
import { PositionTradeBalanceHookWrapper } from './balance/PositionTradeBalanceHookWrapper'
import { Header } from './header/Header'
import { useBackButtons } from '../hooks/useBackButtons'
import { useFuturesTicket } from './hooks/useFuturesTicket'
import { useTicketMarket } from './hooks/useTicketMarket'
import { SpotOrderForm } from './SpotOrderForm'
import { BuySellButton } from './submit/BuySellButton'

const SCROLL_DELAY_MS = 300
/** Half of a lower window has no room for the fields: a phone's that is turned, or that has made room for the keyboard. */
const LOW_WINDOW = 500

/** The panel with the form of an order, for a pair or for a future. */
export const BaseOrderForm = memo(({ onDismiss }: { onDismiss: () => void }) => {
  const { t } = useTranslation()
  const { base, quote, instrument } = useTicketMarket()
  const panel = useRef<FloatingPanelRef>(null)
  const isTyping = useKeyboardHeight() > 0
  const { height } = useScreenSize()
  const isLow = height < LOW_WINDOW
  const stops = useOrderFormStops()

  useDisableKeyboardController()
  useFuturesTicket(instrument)
  useEffect(() => {
    if (isTyping) panel.current?.moveTo('full')
  }, [isTyping])
  const leaveRoom = useEffectEvent(() => {
    if (!isTyping && !panel.current?.isClosing()) panel.current?.moveTo('tip')
  })
  useEffect(() => {
    if (!isLow) return undefined
    // Where it is the keyboard that takes the room, the whole form stays open after it.
    const hasKeyboard = hasScreenKeyboard() && isInField()
    panel.current?.moveTo('full')
    return hasKeyboard ? undefined : () => leaveRoom()
  }, [isLow])
  useBackButtons(() => panel.current?.moveTo('hidden'))

  const scrollToEnd = () => void setTimeout(() => panel.current?.scrollToBottom(true), SCROLL_DELAY_MS)
  return (
    <>
      {!instrument && <PositionTradeBalanceHookWrapper />}
      <FloatingPanel
        ref={panel}
        header={instrument ? <FuturesHeader /> : <Header />}
        footer={<Footer>{instrument ? <FuturesBuySellButton /> : <BuySellButton />}</Footer>}
        stops={stops}
        onDismiss={onDismiss}
        iosNoSafeBottomPadding
        iosDisableSafeBottomPaddingForKeyboard
        androidKeyboardShouldPersistTaps="handled"
        androidKeyboardDismissMode="on-drag"
        androidMarginTop={MARKET_DETAILS_ANDROID_ANCHOR_POINT}
        androidHasFooterAndKeyboard
        backgroundColor={isAndroid ? 'vdsPanelBackground' : 'transparent'}
        noHandle
        hasBlur
        isModeless
        accessibilityLabel={t('CreateTrade.title')}
      >
        <Layout
          spacingHorizontal={BOTTOM_SHEET_SPACING}
          style={isAndroid && { marginBottom: 2 * MARKET_DETAILS_ANDROID_ANCHOR_POINT }}
        >
          {instrument ? (
            <FuturesOrderForm base={base} quote={quote} instrument={instrument} />
          ) : (
            <SpotOrderForm base={base} quote={quote} scrollToEnd={scrollToEnd} />
          )}
        </Layout>
      </FloatingPanel>
    </>
  )
})
