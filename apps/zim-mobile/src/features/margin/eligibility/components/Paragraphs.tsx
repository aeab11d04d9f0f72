import { Trans } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { openSupportService } from '@veltra/support/openSupportService'
import { Text } from '@veltra/design/text'

const NUMBERS = [1, 2, 3, 4, 5, 6]
/** Explains what the user declares. */
export const Paragraphs = ({ userCountry }: { userCountry: string }) => {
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
      <Trans
        i18nKey={`${texts}.${number}`}
        components={[
          <Text key="link" type="body1" tone="brand" accessibilityRole="link" onPress={openArticle} />,
        ]}
      />
    </Text>
  ))
}
