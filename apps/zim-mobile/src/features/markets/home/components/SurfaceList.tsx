import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { RowList, type RowListProps } from '@veltra/common-components/rowList'
import { useContainerBackgroundColor } from '@veltra/design/container/styles'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import type { MarketRow } from '@veltra/market-data/assetsList/filterMarkets'

const toKey = ({ assetPairId }: MarketRow) => assetPairId
const NO_ROWS: readonly MarketRow[] = []

interface SurfaceListProps extends Omit<RowListProps<MarketRow>, 'keyExtractor'> {
  /** Stands in the place of the rows. */
  notice?: ReactElement
}

/** Markets on one surface. It begins with a `SurfaceTop`, mostly that of the sticky header. */
export const SurfaceList = ({ data, renderItem, notice, footer, ...props }: SurfaceListProps) => {
  const backgroundColor = useContainerBackgroundColor()
  const isBare = !notice && data.length === 0
  return (
    <RowList
      {...props}
      data={notice ? NO_ROWS : data}
      keyExtractor={toKey}
      renderItem={row => <View style={[styles.slice, { backgroundColor }]}>{renderItem(row)}</View>}
      keyboardShouldPersistTaps="handled"
      footer={
        <>
          <View style={[styles.slice, styles.end, isBare && styles.bare, { backgroundColor }]}>{notice}</View>
          {footer}
        </>
      }
    />
  )
}

export const SurfaceTop = ({ children }: { children?: ReactNode }) => (
  <View style={[styles.slice, styles.top, { backgroundColor: useContainerBackgroundColor() }]}>
    {children}
  </View>
)

const styles = StyleSheet.create({
  slice: { marginHorizontal: spacing[3] },
  top: {
    gap: spacing[4],
    paddingTop: spacing[4],
    paddingHorizontal: spacing[4],
    paddingBottom: spacing[3],
    borderTopLeftRadius: borderRadius[7],
    borderTopRightRadius: borderRadius[7],
  },
  end: {
    // Lower, it would have tighter corners than the top.
    minHeight: borderRadius[7],
    borderBottomLeftRadius: borderRadius[7],
    borderBottomRightRadius: borderRadius[7],
  },
  /** The top alone has its own room below. */
  bare: { marginTop: -spacing[3] },
})
