import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { Text } from '@veltra/design/text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { spacing } from '@veltra/design/tokens/metrics'
import { useMarketParams } from '../hooks/useMarketParams'

const ALIGNMENTS = { start: 'left', middle: 'center', end: 'right' } as const

interface ColumnHeadingsProps {
  columns: readonly (readonly [name: 'price' | 'amount' | 'time', place: keyof typeof ALIGNMENTS])[]
}

/** Says what the columns of figures are, and in which asset. */
export const ColumnHeadings = ({ columns }: ColumnHeadingsProps) => {
  const { t } = useTranslation()
  const { baseSymbol, quoteSymbol } = useMarketParams()
  const assets = { price: quoteSymbol, amount: baseSymbol, time: '' }
  return (
    <View style={styles.row}>
      {columns.map(([name, place]) => (
        <View key={name + place} style={styles.column}>
          <Text
            type="caption1"
            tone="neutral"
            numberOfLines={1}
            maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
            textAlign={ALIGNMENTS[place]}
          >
            {t(`MarketDetails.columns.${name}`, { asset: getCommonAssetName(assets[name]) })}
          </Text>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[2],
    paddingHorizontal: spacing[5],
  },
  column: { flex: 1 },
})
