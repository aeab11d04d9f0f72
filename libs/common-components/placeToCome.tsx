import { useTranslation } from 'react-i18next'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { ScreenFrame } from '@veltra/design/screen/ScreenFrame'
import { Text } from '@veltra/design/text'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Stands where a screen is still to come, so that its route, its place in the app and its name are settled. */
export const placeToCome = (name: string) => {
  const PlaceToCome = () => {
    const { t } = useTranslation()
    const { canGoBack, goBack } = useNavigation()
    return (
      <ScreenFrame>
        <Layout flex align="center" justify="center" gap={2}>
          <Text type="heading3">{name}</Text>
          <Text tone="neutral">{t('Shared.notHereYet')}</Text>
          {canGoBack() && (
            <Button emphasis="medium" size="md" spacingTop={5} text={t('Shared.back')} onPress={goBack} />
          )}
        </Layout>
      </ScreenFrame>
    )
  }
  return PlaceToCome
}
