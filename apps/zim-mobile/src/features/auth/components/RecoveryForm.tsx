import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'

interface RecoveryFormProps {
  title: string
  subtitle: string
  buttonText: string
  isDisabled: boolean
  isLoading: boolean
  onBack: () => void
  onSubmit: () => void
  children: ReactNode
}

export const RecoveryForm = ({ title, subtitle, onBack, children, ...button }: RecoveryFormProps) => (
  <KeyboardAwareScreen
    scrollable
    header={<Screen.NavBar onBack={onBack} />}
    footer={
      <Button
        text={button.buttonText}
        disabled={button.isDisabled}
        loading={button.isLoading}
        onPress={button.onSubmit}
        spacingHorizontal={5}
      />
    }
  >
    <Screen.ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Layout gap={4}>
        <Text type="heading3">{title}</Text>
        <Text type="body1" tone="neutral">
          {subtitle}
        </Text>
        {children}
      </Layout>
    </Screen.ScrollView>
  </KeyboardAwareScreen>
)

const styles = StyleSheet.create({ content: { padding: Foundation.spacing[5] } })
