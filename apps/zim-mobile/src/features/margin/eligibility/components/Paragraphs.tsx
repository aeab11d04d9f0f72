import { useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { Text } from '@veltra/design/text'

const NUMBERS = [1, 2, 3, 4, 5, 6]
/** Ends with the way to all the details. */
const WITH_LINK = 3

/** Explains what the user declares. */
export const Paragraphs = ({ userCountry }: { userCountry: string }) => {
  const { t } = useTranslation()
  const openArticle = () => {
    const article =
      userCountry === 'US'
        ? config.VELTRA_USA_MARGIN_CERTIFICATION_ARTICLE_ID
        : config.VELTRA_CANADA_MARGIN_CERTIFICATION_ARTICLE_ID
    void openSupportService.openArticle(article ?? '')
  }
  const texts = `marginEligibilityDeclaration.${userCountry.toLowerCase()}DescriptionParagraphs`
  return NUMBERS.map(number => (
    <Text key={number} type="body1">
      {t(`${texts}.${number}`)}
      {number === WITH_LINK && ' '}
      {number === WITH_LINK && (
        <Text type="body1" tone="brand" accessibilityRole="link" onPress={openArticle}>
          {t('marginEligibilityDeclaration.clickHereButton')}
        </Text>
      )}
    </Text>
  ))
}
