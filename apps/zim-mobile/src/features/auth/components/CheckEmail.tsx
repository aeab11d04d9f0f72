import { useTranslation } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { Illustration } from '@veltra/common-components/illustration'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import { showStart } from '@veltra/navigation/navigationService'
import { openMailApp } from '@veltra/platform/mailApp'

interface CheckEmailProps {
  title: string
  subtitle: string
  buttonText: string
  onOpened?: () => void
}

export const CheckEmail = ({ title, subtitle, buttonText, onOpened }: CheckEmailProps) => {
  const { t } = useTranslation()
  const open = openMailApp && (() => void openMailApp?.(t('Shared.cancel')).then(onOpened, recordError))
  return (
    <Screen
      scrollable
      header={<Screen.NavBar onClose={showStart} />}
      footer={open && <Button text={buttonText} emphasis="medium" onPress={open} spacingHorizontal={5} />}
    >
      <Screen.ScrollView>
        <Layout spacingHorizontal={7} gap={4}>
          <Illustration name="email" context="screen" />
          <Text type="heading4" textAlign="center">
            {title}
          </Text>
          <Text type="body1" tone="neutral" textAlign="center">
            {subtitle}
          </Text>
        </Layout>
      </Screen.ScrollView>
    </Screen>
  )
}
