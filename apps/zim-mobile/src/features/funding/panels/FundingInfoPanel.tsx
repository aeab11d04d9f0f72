import { Trans } from 'react-i18next'
import { recordError } from '@veltra/app-shared/recordError'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Button } from '@veltra/design/button'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { openSupportService } from '@veltra/support/openSupportService'

/** Explains a detail of a deposit, and leads to more about it. */
export const FundingInfoPanel = () => {
  const params = useParams<Routes.FundingInfoPanel>()
  const { titleText, bodyText, bodyTextI18n, bodyTextI18nValues, buttonText, learnMoreArticle, onPress } =
    params
  const learnMore = learnMoreArticle && (
    <Text
      key="link"
      type="caption1"
      tone="brand"
      accessibilityRole="link"
      onPress={() =>
        void openSupportService.openArticle(learnMoreArticle.id, learnMoreArticle.hash).catch(recordError)
      }
    />
  )
  return (
    <BottomSheet title={titleText}>
      <Text type="caption1" textAlign="center">
        {bodyTextI18n ? (
          <Trans
            i18nKey={bodyTextI18n}
            values={bodyTextI18nValues}
            // Without an article its link is left out.
            components={[<Text key="text" type="caption1" />, learnMore ?? <NoLink key="none" />]}
          />
        ) : (
          bodyText
        )}
      </Text>
      {onPress && <Button emphasis="medium" spacingTop={6} text={buttonText} onPress={onPress} />}
    </BottomSheet>
  )
}

const NoLink = () => null
