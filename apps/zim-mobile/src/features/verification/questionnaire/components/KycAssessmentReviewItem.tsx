import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Layout } from '@veltra/design/layout'
import { useThemeContext } from '@veltra/design/palette'
import { Text } from '@veltra/design/text'

/** How one question of a test went. */
export const KycAssessmentReviewItem = ({ text, correct }: { text: string; correct: boolean }) => {
  const { t } = useTranslation()
  const { theme } = useThemeContext()
  return (
    <Layout horizontal align="center" gap={4} style={[styles.card, { borderColor: theme.selectorDivider }]}>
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
  )
}

const { borderRadius, spacing } = Foundation

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: borderRadius[5], padding: spacing[5] },
})
