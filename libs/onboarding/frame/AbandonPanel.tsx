import type { ReactNode, RefObject } from 'react'
import {
  BOTTOM_SHEET_SPACING,
  BottomSheet,
  type BottomSheetRef,
} from '@veltra/common-components/bottom-sheet'
import { Illustration } from '@veltra/common-components/illustration'
import { Button, type ButtonProps } from '@veltra/design/button'
import type { IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'

interface AbandonPanelProps {
  bottomSheetRef: RefObject<BottomSheetRef | null>
  title: string
  subtitle: string
  headerIllustration?: IllustrationName
  callToActionTitle: string
  /** Closes the panel when it is left out. */
  onCallToAction?: () => void
  /** Of the other button. Without it there is none. */
  cancelTitle?: string
  /** Closes the panel and the flow around it when it is left out. */
  onCancel?: () => void
  cancelButtonTone?: ButtonProps['tone']
  /** What the first button has begun is running, and can't be cancelled any more. */
  callToActionDisabled?: boolean
  children?: ReactNode
}

/** Asks whether the user wants to leave a flow, or to put it off. */
export const AbandonPanel = ({
  bottomSheetRef,
  title,
  subtitle,
  headerIllustration,
  callToActionTitle,
  onCallToAction,
  cancelTitle,
  onCancel,
  cancelButtonTone = 'negative',
  callToActionDisabled,
  children,
}: AbandonPanelProps) => {
  const closeFlow = useLeaveFlow()
  return (
    <BottomSheet
      ref={bottomSheetRef}
      title={headerIllustration ? undefined : title}
      disableInteraction={callToActionDisabled}
      accessibilityLabel={title}
      footer={
        <Layout gap={3}>
          <Button
            text={callToActionTitle}
            loading={callToActionDisabled}
            onPress={onCallToAction ?? (() => void bottomSheetRef.current?.dismiss())}
          />
          {cancelTitle && (
            <Button
              emphasis="medium"
              tone={cancelButtonTone}
              text={cancelTitle}
              disabled={callToActionDisabled}
              onPress={onCancel ?? (() => bottomSheetRef.current?.leadOn(closeFlow))}
            />
          )}
        </Layout>
      }
    >
      <Layout gap={BOTTOM_SHEET_SPACING}>
        {headerIllustration && (
          <>
            <Illustration name={headerIllustration} context="bottom-sheet" />
            <Text type="heading5" textAlign="center">
              {title}
            </Text>
          </>
        )}
        <Text type="body2" tone="neutral" textAlign={children ? undefined : 'center'}>
          {subtitle}
        </Text>
        {children}
      </Layout>
    </BottomSheet>
  )
}
