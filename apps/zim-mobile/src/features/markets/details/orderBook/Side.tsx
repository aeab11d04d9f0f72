import { useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { BehaviorSubject } from 'rxjs'
import { useConst } from '@veltra/design/hooks'
import type { OrderBookVolumeFormat } from '@veltra/market-data/assetPairDetails/state'
import type { DisplayRow } from './orderBookSide'
import { OrderBookRow, ROW_GAP, type OrderBookRowProps, type RowValues } from './OrderBookRow'

interface SideProps extends Omit<OrderBookRowProps, 'rows$' | 'index'> {
  data: readonly DisplayRow[]
  volumeMode: OrderBookVolumeFormat
  /** Widths of the bars, in percent. */
  progress: readonly number[]
}

/** The bids or the asks. Each place keeps its row while the prices move through them. */
export const Side = ({ data, volumeMode, progress, ...rowProps }: SideProps) => {
  const rows$ = useConst(() => new BehaviorSubject<readonly RowValues[]>([]))
  useLayoutEffect(
    () =>
      rows$.next(
        data.map(({ price, vol, cumulativeVol }, index) => ({
          price,
          volume: volumeMode === 'cumulative' ? cumulativeVol : vol,
          progress: progress[index] ?? 0,
        })),
      ),
    [rows$, data, volumeMode, progress],
  )
  return (
    <View style={styles.side}>
      {data.map((_row, index) => (
        // A row belongs to its place, not to a price.
        // oxlint-disable-next-line react/no-array-index-key
        <OrderBookRow key={index} {...rowProps} rows$={rows$} index={index} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ side: { flex: 1, gap: ROW_GAP } })
