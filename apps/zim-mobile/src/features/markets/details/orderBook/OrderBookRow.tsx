import { memo, useLayoutEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import type { BehaviorSubject } from 'rxjs'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { useTypeStyle } from '@veltra/design/hooks'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { TEXT_TONE_MAP, TYPE_MAP } from '@veltra/design/text/tones'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'
import { useLiveNumber } from '@veltra/platform/liveNumber'
import { LiveText, type LiveTextHandle } from '@veltra/platform/liveText'
import { LiveView, type LiveStyle } from '@veltra/platform/liveView'

export const ROW_HEIGHT = 24
export const ROW_GAP = 2

/** What a row shows now. */
export interface RowValues {
  readonly price: number
  readonly volume: number
  /** Of the bar, in percent of the row. */
  readonly progress: number
}

export interface OrderBookRowProps {
  rows$: BehaviorSubject<readonly RowValues[]>
  index: number
  isBid: boolean
  isUsingSmallFont: boolean
  /** Leaves out the space around, so that the figures stay whole. */
  isTight: boolean
  priceFormatter: NumberFormatter
  volumeFormatter: NumberFormatter
  onPress: (price: string, isBid: boolean) => void
}

const toBarStyle = (progress: number): LiveStyle => {
  'worklet'
  return { width: `${progress}%` }
}

/** One line of the book. Whatever price stands there is written into it: a book that moves renders nothing. */
export const OrderBookRow = memo(
  ({
    rows$,
    index,
    isBid,
    isUsingSmallFont,
    isTight,
    priceFormatter,
    volumeFormatter,
    onPress,
  }: OrderBookRowProps) => {
    const theme = useTheme()
    const typeStyle = useTypeStyle(TYPE_MAP[isUsingSmallFont ? 'label4' : 'label3'])
    const priceText = useRef<LiveTextHandle>(null)
    const volumeText = useRef<LiveTextHandle>(null)
    const progress = useLiveNumber()

    useLayoutEffect(() => {
      const subscription = rows$.subscribe(rows => {
        const row = rows[index]
        if (!row) return
        priceText.current?.setText(priceFormatter.format(row.price))
        volumeText.current?.setText(volumeFormatter.format(row.volume))
        progress.set(row.progress)
      })
      return () => subscription.unsubscribe()
    }, [rows$, index, priceFormatter, volumeFormatter, progress])

    const handlePress = () => {
      const row = rows$.value[index]
      if (row) onPress(String(row.price), isBid)
    }
    const side = isBid ? styles.bid : styles.ask
    const priceTone = TEXT_TONE_MAP[isBid ? 'positive' : 'negative'][theme]
    return (
      <Touchable
        style={[styles.row, side, isTight && styles.tight]}
        activeOpacity={0.6}
        onPress={handlePress}
      >
        <LiveView
          value={progress}
          toStyle={toBarStyle}
          style={[styles.bar, isBid ? styles.bidBar : styles.askBar]}
        />
        <LiveText
          ref={priceText}
          text=""
          maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
          style={[styles.price, typeStyle, { color: priceTone }]}
          testID="bookPrice"
        />
        <LiveText
          ref={volumeText}
          text=""
          maxFontSizeMultiplier={MAX_FONT_SCALE_IN_FIXED_BOX}
          style={[typeStyle, { color: TEXT_TONE_MAP.neutral[theme] }]}
          testID="bookVolume"
        />
      </Touchable>
    )
  },
)

const styles = StyleSheet.create({
  row: { height: ROW_HEIGHT, alignItems: 'center', justifyContent: 'space-between' },
  // The prices of both sides meet in the middle.
  bid: { flexDirection: 'row-reverse', paddingLeft: spacing[5], paddingRight: spacing[3] },
  ask: { flexDirection: 'row', paddingLeft: spacing[3], paddingRight: spacing[5] },
  tight: { paddingLeft: spacing[2], paddingRight: spacing[2] },
  price: { flexShrink: 0 },
  bar: { position: 'absolute', top: 0, bottom: 0 },
  bidBar: {
    right: 0,
    backgroundColor: color.green['opacity-24'],
    borderTopLeftRadius: borderRadius[2],
    borderBottomLeftRadius: borderRadius[2],
  },
  askBar: {
    left: 0,
    backgroundColor: color.red['opacity-16'],
    borderTopRightRadius: borderRadius[2],
    borderBottomRightRadius: borderRadius[2],
  },
})
