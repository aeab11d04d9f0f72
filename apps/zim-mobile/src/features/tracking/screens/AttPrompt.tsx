import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { askForTracking } from '../askForTracking'

/** Tells why before the platform asks whether the app may track the user. */
export const AttPrompt = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const [isAsking, setIsAsking] = useState(false)

  const ask = async () => {
    setIsAsking(true)
    await askForTracking()
    if (await whenInFront()) goBack()
  }

  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={goBack} />}
      footer={<Button text={t('attPrompt.button')} onPress={ask} loading={isAsking} spacingHorizontal={5} />}
    >
      <Screen.ScrollView contentContainerStyle={styles.content}>
        <Layout align="center" gap={5} spacingHorizontal={5}>
          <Illustration name="globe" />
          <Text type="heading4" textAlign="center">
            {t('attPrompt.title')}
          </Text>
          <Text type="body2" tone="neutral" textAlign="center">
            {t('attPrompt.content')}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}

const styles = StyleSheet.create({ content: { flexGrow: 1, justifyContent: 'center' } })
