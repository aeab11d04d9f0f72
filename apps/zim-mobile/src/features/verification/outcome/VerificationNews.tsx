import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import type { IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { showStart } from '@veltra/navigation/navigationService'

interface VerificationNewsProps {
  /** Under "ONBOARDING.EXPRESS_VERIFICATION". */
  name: 'LOADING' | 'SUCCESS' | 'FAILED'
  picture: IllustrationName
  /** What comes next. Without it there is only to wait. */
  onPress?: () => void
}

/** How the quick verification stands. There is no way back to what was sent. */
export const VerificationNews = ({ name, picture, onPress }: VerificationNewsProps) => {
  const { t } = useTranslation()
  const text = (key: string) => t(`ONBOARDING.EXPRESS_VERIFICATION.${name}.${key}`)
  useAndroidBackButton(() => {
    showStart()
    return true
  })
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={showStart} />}
      footer={onPress && <Button text={text('BUTTON_LABEL')} onPress={onPress} spacingHorizontal={5} />}
    >
      <Screen.ScrollView bounces={false} contentContainerStyle={styles.content}>
        <Layout align="center" gap={5} spacingHorizontal={5} role="status">
          <Illustration name={picture} />
          <Text type="heading3" textAlign="center">
            {text('TITLE')}
          </Text>
          <Text tone="neutral" textAlign="center">
            {text('SUBTITLE')}
          </Text>
          {!onPress && <LoadingSpinner />}
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center' } })
