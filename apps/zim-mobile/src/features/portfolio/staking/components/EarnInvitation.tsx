import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Illustration } from '@veltra/common-components/illustration'
import { toGradientStyle } from '@veltra/design/gradient'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius } from '@veltra/design/tokens/metrics'

const BACKGROUNDS = {
  light: toGradientStyle(
    `linear-gradient(135deg, ${color.purple['opacity-32']}, ${color.grey['opacity-12']})`,
  ),
  dark: toGradientStyle(
    `linear-gradient(135deg, ${color.purple['opacity-24']}, ${color.white['opacity-4']})`,
  ),
}

/** Tells who has nothing to put to work what earning is good for. */
export const EarnInvitation = () => {
  const { t } = useTranslation()
  return (
    <Layout spacing={3} style={[styles.card, BACKGROUNDS[useTheme()]]}>
      <Illustration name="staking" context="card-image-background" />
      <Layout spacingHorizontal={5} spacingBottom={5} gap={2} style={styles.text}>
        <Text type="heading5">{t('Portfolio.earnMoreWithStaking')}</Text>
        <Text type="body2">{t('Portfolio.earnMoreDetails')}</Text>
      </Layout>
    </Layout>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: borderRadius[5], overflow: 'hidden' },
  text: { marginTop: 128 },
})
