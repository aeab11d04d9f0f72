import type { ReactElement } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { Button } from '@veltra/design/button'
import { Container } from '@veltra/design/container'
import { Foundation } from '@veltra/design/Foundation'
import { LockInput } from '@veltra/design/icons/LockInput'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { SecurityImage } from '../components/SecurityImage'
import { SecurityItem } from '../components/SecurityItem'
import { SecuritySection } from '../components/SecuritySection'
import { SignInTfa, type SignInTfaProps } from '../components/SignInTfa'

interface SecurityProps extends Omit<SignInTfaProps, 'translations'> {
  onBack: () => void
  onPressSecurityLearnMore: () => void
  onPressPassword: () => void
  /** Takes the place of the list of second factors. */
  LegacySignInTfa?: ReactElement
  translations: {
    title: string
    securityAboveEverything: { title: string; text: string; learnMoreButtonText: string }
    signInSection: { title: string; passwordText: string }
    signInTfaSection?: SignInTfaProps['translations']
  }
}

const MAX_IMAGE_SIZE = 120

/** How the account is protected, and the way to change that. */
export const Security = ({
  onBack,
  onPressSecurityLearnMore,
  onPressPassword,
  LegacySignInTfa,
  translations,
  ...props
}: SecurityProps) => {
  const { width } = useWindowDimensions()
  const { securityAboveEverything, signInSection, signInTfaSection } = translations
  return (
    <Screen scrollable header={<Screen.NavBar title={translations.title} onBack={onBack} />}>
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout horizontal align="center" justify="between" gap={5}>
          <Layout flex align="start" gap={2}>
            <Text type="heading5" accessibilityRole="header">
              {securityAboveEverything.title}
            </Text>
            <Text type="body2" tone="neutral">
              {securityAboveEverything.text}
            </Text>
            <Button
              size="md"
              emphasis="medium"
              text={securityAboveEverything.learnMoreButtonText}
              onPress={onPressSecurityLearnMore}
              spacingTop={2}
            />
          </Layout>
          <SecurityImage size={Math.min(0.28 * width, MAX_IMAGE_SIZE)} />
        </Layout>
        <SecuritySection title={signInSection.title}>
          <Container>
            <SecurityItem icon={LockInput} text={signInSection.passwordText} onPress={onPressPassword} />
          </Container>
        </SecuritySection>
        {LegacySignInTfa ?? (signInTfaSection && <SignInTfa {...props} translations={signInTfaSection} />)}
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({
  content: { padding: Foundation.spacing[5], gap: Foundation.spacing[6] },
})
