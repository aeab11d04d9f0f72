import type { ComponentType, ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { OnboardingHeader } from './OnboardingHeader'
import type { ProgressSection } from './sections'

/** What a screen says of its frame. All texts are keys. */
export interface OnboardingFrameProps {
  /** Over the text that the screen has under its prefix. */
  title?: string
  subtitle?: string
  intlParams?: Record<string, unknown>
  /** Stands in place of the usual header. */
  Header?: ComponentType
  /** Above the title. */
  Subheader?: ComponentType
  /** Above the buttons. */
  InfoText?: ReactNode
  primaryButtonText?: string
  onPrimaryButtonPress?: () => void
  primaryButtonDisabled?: boolean
  hidePrimaryButton?: boolean
  /** It opens an account. */
  isPrimaryButtonBinding?: boolean
  isLoading?: boolean
  /** Nobody may leave before the answer is there. */
  isBusy?: boolean
  /** Shows only with something to do. */
  secondaryButtonText?: string
  onSecondaryButtonPress?: () => void
  /** For screens on which the user types. */
  isKeyboardAware?: boolean
  noBack?: boolean
  noClose?: boolean
  children?: ReactNode
}

interface OnboardingWrapperViewProps extends OnboardingFrameProps {
  /** The key under which the texts of the screen lie. */
  intlPrefix: string
  section?: ProgressSection
}

type ButtonsProps = Pick<
  OnboardingWrapperViewProps,
  | 'primaryButtonText'
  | 'onPrimaryButtonPress'
  | 'primaryButtonDisabled'
  | 'hidePrimaryButton'
  | 'isPrimaryButtonBinding'
  | 'isLoading'
  | 'secondaryButtonText'
  | 'onSecondaryButtonPress'
>

const Buttons = ({
  primaryButtonText,
  onPrimaryButtonPress,
  primaryButtonDisabled,
  hidePrimaryButton,
  isPrimaryButtonBinding,
  isLoading,
  secondaryButtonText,
  onSecondaryButtonPress,
}: ButtonsProps) => {
  const { t } = useTranslation()
  return (
    <>
      {!!primaryButtonText && !hidePrimaryButton && (
        <Button
          text={t(primaryButtonText)}
          disabled={primaryButtonDisabled}
          loading={isLoading}
          onPress={onPrimaryButtonPress}
          isBinding={isPrimaryButtonBinding}
        />
      )}
      {!!secondaryButtonText && onSecondaryButtonPress && (
        <Button text={t(secondaryButtonText)} emphasis="medium" onPress={onSecondaryButtonPress} />
      )}
    </>
  )
}

/** The frame of every step of the onboarding: what it asks above, and the way on below. */
export const OnboardingWrapperView = ({
  intlPrefix,
  section,
  title = `${intlPrefix}.TITLE`,
  subtitle = `${intlPrefix}.SUBTITLE`,
  intlParams,
  Header,
  Subheader,
  InfoText,
  isKeyboardAware,
  noBack,
  noClose,
  isBusy,
  children,
  ...buttons
}: OnboardingWrapperViewProps) => {
  const { t, i18n } = useTranslation()
  const Container = isKeyboardAware ? KeyboardAwareScreen : Screen
  const header = Header ? (
    <Header />
  ) : (
    <OnboardingHeader
      intlPrefix={intlPrefix}
      section={section}
      showBackButton={!noBack}
      showCloseButton={!noClose}
      isBusy={isBusy}
    />
  )
  return (
    <Container
      scrollable
      header={header}
      footer={
        <Layout gap={3} spacingHorizontal={5}>
          {InfoText}
          <Buttons {...buttons} />
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <Layout flex gap={4} spacingHorizontal={5}>
          {Subheader && <Subheader />}
          {i18n.exists(title) && <Text type="heading3">{t(title, intlParams)}</Text>}
          {i18n.exists(subtitle) && (
            <Text type="body1" tone="neutral">
              {t(subtitle, intlParams)}
            </Text>
          )}
          {children}
        </Layout>
      </Screen.ScrollView>
    </Container>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } })
