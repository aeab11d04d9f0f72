import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** How one question of a test went. */
export const KycAssessmentReviewItem = ({ text, correct }: { text: string; correct: boolean }) => {
  const { t } = useTranslation()
  return (
    <Card>
      <Layout horizontal align="center" gap={4}>
        <View role="img" aria-label={t(`ONBOARDING.KYC_FLOW.${correct ? 'CORRECT' : 'INCORRECT'}`)}>
          <CircleIcon
            icon={correct ? CheckSmall : CloseSmall}
            size="md"
            tone={correct ? 'positive' : 'negative'}
          />
        </View>
        <Layout shrink>
          <Text type="body1">{text}</Text>
        </Layout>
      </Layout>
    </Card>
  )
}
