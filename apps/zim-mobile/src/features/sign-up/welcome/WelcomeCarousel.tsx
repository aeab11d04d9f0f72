import { StyleSheet, View } from 'react-native'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { useIllustrations, type IllustrationName } from '@veltra/design/illustrations'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Carousel } from './Carousel'
import {
  loggedOutCarouselTranslationsVariantSelector,
  welcomeCarouselTranslationKeySelector,
  type CarouselVariant,
} from './variant'

/** The picture of each page. */
const IMAGES: Readonly<Record<CarouselVariant, readonly IllustrationName[]>> = {
  PERSONA_BASED: ['spotCoin', 'globe', 'security', 'staking'],
  BENEFIT_FOCUSED: ['spotCoin', 'globe', 'security', 'earn'],
  ELMR: ['spotCoin', 'futures', 'security', 'earn'],
}

interface Page {
  image: IllustrationName
  title: string
  description?: string
}

const CarouselPage = ({ image, title, description }: Page) => {
  const Picture = useIllustrations()[image]
  return (
    <Layout flex spacingHorizontal={5}>
      <View style={styles.frame}>
        <View style={styles.picture}>
          <Picture />
        </View>
      </View>
      <View style={description ? styles.texts : styles.titleAlone}>
        <Text
          type="heading3"
          textAlign={description ? undefined : 'center'}
          numberOfLines={description ? 2 : 3}
        >
          {title}
        </Text>
        {description && (
          <Text type="body1" tone="neutral" numberOfLines={3}>
            {description}
          </Text>
        )}
      </View>
    </Layout>
  )
}

/** Shows visitors what the app is for. */
export const WelcomeCarousel = () => {
  const { t } = useTranslation()
  const variant = useSelector(loggedOutCarouselTranslationsVariantSelector)
  const key = useSelector(welcomeCarouselTranslationKeySelector)
  const pages = IMAGES[variant].map((image, index): Page => {
    const texts = `welcome.carousel.${key}.page${index + 1}`
    return {
      image,
      title: t(`${texts}.title`),
      description: variant === 'ELMR' ? undefined : t(`${texts}.description`),
    }
  })
  return <Carousel items={pages} renderPage={page => <CarouselPage {...page} />} />
}

const styles = StyleSheet.create({
  frame: { flex: 1, alignItems: 'center', justifyContent: 'center', minHeight: 0 },
  picture: { height: '100%', maxWidth: '100%', aspectRatio: 1 },
  texts: { minHeight: 120, marginTop: 42, gap: 8 },
  titleAlone: { minHeight: 100, marginTop: 60 },
})
