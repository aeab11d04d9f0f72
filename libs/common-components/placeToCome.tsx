import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** Stands where a screen is still to come, so that its route, its place in the app and its name are settled. */
export const placeToCome = (name: string) => {
  const PlaceToCome = () => {
    const { t } = useTranslation()
    return (
      <Layout flex align="center" justify="center" gap={2}>
        <Text type="heading3">{name}</Text>
        <Text tone="neutral">{t('Shared.notHereYet')}</Text>
      </Layout>
    )
  }
  return PlaceToCome
}
