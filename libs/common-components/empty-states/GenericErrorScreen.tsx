/*
 * Shows a full screen with a warning illustration, the caller's texts and children, and a footer
 * of buttons. The caller's actions become the buttons, or a single OK button takes their place.
 * Presses go straight to the handlers passed in, and the screen keeps no state of its own.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Button, type ButtonProps } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { Illustration } from '../illustration'

/** The texts of one screen's actions differ. */
type Action = Required<Pick<ButtonProps, 'text' | 'emphasis' | 'onPress'>>

export type GenericErrorScreenProps = {
  title?: string
  description?: string
  children?: ReactNode
  /** In place of the one button that calls `onBack`. */
  actions?: readonly Action[]
  /**
   * Used only where `actions` is missing.
   */
  onBack?: () => void
}

/** Tells that a flow has failed, and what can be done now. */
export const GenericErrorScreen = ({
  title,
  description,
  children,
  actions,
  onBack,
}: GenericErrorScreenProps) => {
  const { t } = useTranslation()
  // An empty array counts as given and leaves the footer without buttons, since `??` falls back
  // only on null or undefined.
  const buttons = actions ?? [{ text: t('Shared.ok'), emphasis: 'high' as const, onPress: onBack }]
  return (
    <Screen
      scrollable
      footer={
        <Layout spacingHorizontal={5} gap={3}>
          {buttons.map(button => (
            <Button key={button.text} {...button} tone="primary" size="xl" />
          ))}
        </Layout>
      }
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={7}>
          <Illustration name="warning" spacingBottom={5} />
          <Text type="heading4" textAlign="center" spacingBottom={3}>
            {title}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {description}
          </Text>
          {children}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
