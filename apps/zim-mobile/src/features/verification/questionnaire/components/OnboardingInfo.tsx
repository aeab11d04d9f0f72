import type { ReactNode } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import type { IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { TextLink } from './TextLink'

interface OnboardingInfoProps {
  image?: IllustrationName
  title?: string
  /** Of a text that may have one link: "read <0>how it works</0>". */
  subtitleKey?: string
  subtitleValues?: Record<string, string>
  onLinkPress?: () => void
  noteKey?: string
  buttonText?: string
  onButtonPress?: () => void
  disabled?: boolean
  loading?: boolean
  /** Stands below the button. */
  secondaryButton?: ReactNode
  /** Without it nobody can close the screen. */
  onClosePress?: () => void
  leftAligned?: boolean
  children?: ReactNode
}

/** Tells one thing, and has one way on. */
export const OnboardingInfo = ({
  image,
  title,
  subtitleKey,
  subtitleValues,
  onLinkPress,
  noteKey,
  buttonText = '',
  onButtonPress,
  disabled,
  loading,
  secondaryButton,
  onClosePress,
  leftAligned,
  children,
}: OnboardingInfoProps) => {
  const { t } = useTranslation()
  const { width, height, isScreenShort, isScreenNarrow } = useScreenSize()
  const isSmall = isScreenNarrow || (width < 360 && height < 640)
  const noteGap = subtitleKey ? (isScreenShort ? 3 : 6) : undefined
  const textAlign = leftAligned ? 'left' : 'center'
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={onClosePress} />}
      footer={
        <Layout gap={4} spacingHorizontal={5}>
          <Button
            text={buttonText}
            accessibilityLabel={buttonText}
            disabled={disabled}
            loading={loading}
            onPress={onButtonPress}
          />
          {secondaryButton}
        </Layout>
      }
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout flex spacingHorizontal={5} spacingBottom={5}>
          {image && <Illustration name={image} style={styles.image} />}
          {title && (
            <Text type="heading4" textAlign={textAlign} spacingBottom={isSmall ? 3 : 5}>
              {title}
            </Text>
          )}
          {subtitleKey && (
            <Text type="body1" tone="neutral" textAlign={textAlign}>
              <Trans
                i18nKey={subtitleKey}
                values={subtitleValues}
                components={[<TextLink key="link" onPress={onLinkPress} />]}
              />
            </Text>
          )}
          {noteKey && (
            <Text type="body1" tone="neutral" textAlign={textAlign} spacingTop={noteGap}>
              {t(noteKey)}
            </Text>
          )}
          {children}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  image: { height: 200 },
})
