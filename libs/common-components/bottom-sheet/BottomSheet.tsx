import { memo, useEffect, useImperativeHandle, useRef, type ReactNode, type Ref } from 'react'
import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { takeNextStep } from '@veltra/navigation/nextStep'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useLeaveAtOnce } from '@veltra/navigation/WaitingScreen'
import { isAndroid } from '@veltra/platform/os'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import { useWindowInsets } from '@veltra/platform/windowInsets'
import { NaturalFloatingPanel, type NaturalFloatingPanelRef } from '../floating-panel'
import { DragHandle } from './DragHandle'
import { SheetFooter } from './SheetFooter'

export const BOTTOM_SHEET_SPACING = 6
const CLOSED_AFTER_MS = 100

export interface BottomSheetRef {
  /** Fulfilled once the sheet's screen has gone. */
  dismiss: () => Promise<void>
  /**
   * Closes the sheet, and then takes the next step, in which the `navigate` of the sheet still works, unless something else
   * has opened meanwhile.
   */
  leadOn: (next: () => void) => void
  /** The same for a step that opens a screen. */
  leadTo: ReturnType<typeof useNavigation>['navigate']
}

export const useBottomSheetRef = () => useRef<BottomSheetRef>(null)

export interface BottomSheetProps {
  ref?: Ref<BottomSheetRef>
  title?: string
  /** What a sheet without a title is called for those who can't see it. */
  accessibilityLabel?: string
  footer?: ReactNode | (() => ReactNode)
  /** Opened from a modal screen. */
  isInsideModal?: boolean
  /** Leaves the sheet's screen when it is left out. */
  onDismiss?: () => void
  /** Content that doesn't fit scrolls, unless this is false. */
  scrollable?: boolean
  /** The user can't close the sheet. */
  disableInteraction?: boolean
  children?: ReactNode
}

const useContentPadding = ({ footer, isInsideModal }: BottomSheetProps) => {
  const { top, bottom } = useWindowInsets()
  if (footer) return 0
  return spacing[BOTTOM_SHEET_SPACING] + (isInsideModal ? top : 0) + (bottom || top)
}

/** The app's titled sheet. Most are screens of their own, which closing leaves. */
export const BottomSheet = memo((props: BottomSheetProps) => {
  const { ref, title, footer, onDismiss, scrollable = true, disableInteraction = false, children } = props
  const { t } = useTranslation()
  const { isInFront, navigate } = useNavigation()
  const leave = useLeaveScreen()
  const leaveAtOnce = useLeaveAtOnce()
  const whenInFront = useWhenInFront()
  const panel = useRef<NaturalFloatingPanelRef>(null)
  const isAlone = useRef(false)
  const waiting = useRef<(() => void)[]>([])
  const paddingBottom = useContentPadding(props)

  useImperativeHandle(ref, () => {
    const dismiss = () =>
      new Promise<void>(resolve => {
        waiting.current.push(resolve)
        panel.current?.dismiss()
      })
    const leadOn = (next: () => void) => void dismiss().then(() => isAlone.current && takeNextStep(next))
    return {
      dismiss,
      leadOn,
      leadTo: (name, ...params) => leadOn(() => navigate(name, ...params)),
    }
  }, [navigate])
  useEffect(
    () => () => {
      const tell = () => waiting.current.splice(0).forEach(resolve => resolve())
      // An iPhone closes what is presented over a screen that is itself still to go.
      void whenDrawn().then(tell)
    },
    [],
  )

  const end = async () => {
    isAlone.current = isInFront()
    if (!onDismiss) return leave()
    // A notice may have opened something above the closing sheet, whose screen can go only afterwards.
    if (await whenInFront()) onDismiss()
  }

  return (
    <NaturalFloatingPanel
      ref={panel}
      header={<SheetHeader title={title} />}
      footer={footer && <SheetFooter>{typeof footer === 'function' ? footer() : footer}</SheetFooter>}
      noHandle
      hasBlur
      backgroundColor={isAndroid ? 'vdsPanelBackground' : 'transparent'}
      iosNoSafeBottomPadding
      androidKeyboardShouldPersistTaps="handled"
      nonScrolling={scrollable ? undefined : true}
      disableBackdropTap={disableInteraction}
      disableUserDragging={disableInteraction}
      accessibilityLabel={title || props.accessibilityLabel || t('Shared.details')}
      onDismiss={() => {
        // Before the screen goes, or it would still fade.
        leaveAtOnce()
        setTimeout(end, CLOSED_AFTER_MS)
      }}
    >
      <Layout
        spacingHorizontal={BOTTOM_SHEET_SPACING}
        spacingTop={title ? 0 : BOTTOM_SHEET_SPACING}
        style={{ paddingBottom }}
      >
        {children}
      </Layout>
    </NaturalFloatingPanel>
  )
})

const SheetHeader = ({ title }: { title?: string }) => (
  <>
    <DragHandle />
    {title && (
      <Text
        type="heading5"
        textAlign="center"
        accessibilityRole="header"
        spacingVertical={5}
        spacingHorizontal={BOTTOM_SHEET_SPACING}
      >
        {title}
      </Text>
    )}
  </>
)
