import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { BottomSheet, BOTTOM_SHEET_SPACING, useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { RouteName } from '@veltra/navigation/RouteParams'
import { intlPrefixForRoute } from '@veltra/onboarding/frame/intlPrefixForRoute'

interface PanelWrapperProps {
  /** From which its texts follow. Those of buttons are keys, too. */
  route: RouteName
  primaryButtonText?: string
  onPrimaryButtonPress: () => void
  secondaryButtonText?: string
  onSecondaryButtonPress?: () => void
  thirdButtonText?: string
  onThirdButtonPress?: () => void
  /** A button closes the panel before it does anything else. */
  dismissOnPress?: boolean
  isLoading?: boolean
  children: ReactNode
}

/** Comes between the choice of a document and its picture. */
export const PanelWrapper = ({
  route,
  onPrimaryButtonPress,
  dismissOnPress = true,
  isLoading,
  children,
  ...props
}: PanelWrapperProps) => {
  const { t } = useTranslation()
  const sheet = useBottomSheetRef()
  const prefix = intlPrefixForRoute(route)
  const press = (act: () => void) => () => (dismissOnPress ? sheet.current?.leadOn(act) : act())
  const others = [
    [props.secondaryButtonText, props.onSecondaryButtonPress],
    [props.thirdButtonText, props.onThirdButtonPress],
  ] as const

  return (
    <BottomSheet
      ref={sheet}
      title={t(`${prefix}.TITLE`)}
      disableInteraction={isLoading}
      footer={
        <Layout gap={3}>
          <Button
            text={t(props.primaryButtonText ?? `${prefix}.PRIMARY_BUTTON`)}
            loading={isLoading}
            onPress={press(onPrimaryButtonPress)}
          />
          {others.map(
            ([text, act]) =>
              text &&
              act && (
                <Button
                  key={text}
                  emphasis="medium"
                  text={t(text)}
                  disabled={isLoading}
                  onPress={press(act)}
                />
              ),
          )}
        </Layout>
      }
    >
      <Layout gap={BOTTOM_SHEET_SPACING}>
        <Text type="body2" tone="neutral" textAlign="center">
          {t(`${prefix}.SUBTITLE`)}
        </Text>
        {children}
      </Layout>
    </BottomSheet>
  )
}
