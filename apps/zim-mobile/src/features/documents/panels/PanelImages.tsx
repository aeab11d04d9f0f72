import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Foundation } from '@veltra/design/Foundation'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Svg } from '@veltra/design/icons/core/svg'
import { PICTURE_COLORS } from '@veltra/design/illustrations/colors'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { Example, type Flaw, type Subject } from './examples'

interface PanelImagesProps {
  subject: Subject
  flaws: readonly Flaw[]
  /** The key under which the flaws have their names. */
  labels: string
}

/** What a picture should look like, and what it shouldn't. */
export const PanelImages = ({ subject, flaws, labels }: PanelImagesProps) => {
  const { t } = useTranslation()
  const colors = PICTURE_COLORS[useTheme()]
  return (
    <View style={styles.grid}>
      {flaws.map(flaw => {
        const isGood = flaw === 'APPROVED'
        return (
          <View key={flaw} style={styles.cell}>
            <View style={styles.frame}>
              <Svg viewBox="0 0 160 112" style={PICTURE}>
                <Example subject={subject} flaw={flaw} colors={colors} />
              </Svg>
            </View>
            <Layout horizontal gap={3} align="center" spacingTop={3}>
              <CircleIcon
                size="sm"
                icon={isGood ? CheckSmall : CloseSmall}
                tone={isGood ? 'positive' : 'negative'}
              />
              <Layout shrink>
                <Text type="body2">{t(`${labels}.${flaw}`)}</Text>
              </Layout>
            </Layout>
          </View>
        )
      })}
    </View>
  )
}

const { spacing } = Foundation
const PICTURE = { width: '100%', height: '100%' } as const

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing[5] },
  cell: { width: '45.8%' },
  frame: { aspectRatio: 160 / 112, borderRadius: 12, overflow: 'hidden' },
})
