/*
 * Lays out the screen that the prompts share: header on top, footer below, and between them a
 * scrolling column of text, failure notice and the method's own input. A prompt passes its whole
 * props on, and the frame deals them out to header and footer, each with its own part of the
 * translations. The frame doesn't read isError; the prompts turn it into a field error or a
 * failure.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Foundation } from '@veltra/design/Foundation'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Layout } from '@veltra/design/layout'
import { Notification } from '@veltra/design/notification'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { TfaFooter, type TfaFooterProps } from './TfaFooter'
import { TfaHeader, type TfaHeaderProps } from './TfaHeader'
import type { TfaTexts } from './tfaTexts'

/** What the prompts of all methods take. */
export interface TfaViewProps
  extends
    Omit<TfaHeaderProps, 'translations' | 'SubtitleIcon'>,
    Omit<TfaFooterProps, 'translations' | 'showSubmitButton'> {
  translations: TfaTexts
  /** The last answer was refused. */
  isError?: boolean
  /** Why the last answer failed without being wrong. */
  otherFailure?: string
  isModal?: boolean
}

interface TfaFrameProps extends TfaViewProps {
  icon: IconComponent
  /**
   * Passed apart from translations.text, because a method may show another one, as TfaYubikey does
   * with textAndroid.
   */
  text?: string
  /** Told below the text. */
  failure?: { title?: string; text?: string }
  children?: ReactNode
}

/**
 * The default for failure applies only when it is undefined, so a prompt's own failure wins over
 * otherFailure. With otherFailure 'Timed out' and no failure, the notice gets { text: 'Timed out'
 * }. The default reads otherFailure, which therefore has to be destructured before it.
 */
export const TfaFrame = ({
  translations,
  icon,
  text,
  otherFailure,
  failure = otherFailure ? { text: otherFailure } : undefined,
  isModal,
  children,
  ...props
}: TfaFrameProps) => (
  <KeyboardAwareScreen
    scrollable
    tone="neutral"
    isModal={isModal}
    header={
      <TfaHeader
        translations={translations.header}
        SubtitleIcon={icon}
        onPressBack={props.onPressBack}
        onPressClose={props.onPressClose}
        isMasterKey={props.isMasterKey}
      />
    }
    footer={
      <TfaFooter
        translations={translations.footer}
        onPressSubmitButton={props.onPressSubmitButton}
        onPressChangeMethod={props.onPressChangeMethod}
        isSubmitButtonDisabled={props.isSubmitButtonDisabled}
        isSubmitButtonLoading={props.isSubmitButtonLoading}
        isChangeMethodAvailable={props.isChangeMethodAvailable}
      />
    }
  >
    <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Layout gap={5}>
        <Text type="body1" tone="neutral">
          {text}
        </Text>
        {failure && <Notification tone="negative" icon={WarningCircle} {...failure} />}
        {children}
      </Layout>
    </Screen.ScrollView>
  </KeyboardAwareScreen>
)

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
