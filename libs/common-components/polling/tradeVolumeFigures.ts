import type { PairFee, TradeVolumeWithFees } from '@veltra/api/apiSlice/actions/tradeVolume'
import { NumberValue } from '@veltra/framework/NumberValue'

type Figure = PairFee[keyof PairFee]

const isThere = (value: Figure): value is string | number =>
  value !== undefined && value !== null && value !== ''

/** A percentage as short as it can be: "0.25" for "0.2500". */
const toText = (percent: Figure) => (isThere(percent) ? new NumberValue(percent).toString() : null)

const roundUp = (value: NumberValue) => Math.ceil(value.toNumber())

/** Half a cent counts as a whole one. */
const toCents = (value: NumberValue) =>
  value
    .add(value.lt(0) ? '-0.005' : '0.005')
    .withDecimals(2)
    .toNumber()

/** What the user trades and pays on a market, and what they will pay in the next tier. Null is what nobody knows. */
export const getTradeVolumeFigures = (
  record: TradeVolumeWithFees | null,
  pair: string,
  /** Of the US dollar. */
  rate: number | null,
) => {
  const [taker, maker] = [record?.fees[pair], record?.fees_maker[pair]]
  const convert = (dollars: Figure) =>
    isThere(dollars) && rate ? new NumberValue(dollars).multiply(rate) : undefined
  const volume = convert(record?.volume)
  const nextVolume = convert(taker?.next_volume)
  const hasProgress = volume && nextVolume && !nextVolume.isZero()
  return {
    currentVolume: volume ? volume.toNumber() : null,
    volumeValueUntilNext: volume && nextVolume ? toCents(nextVolume.subtract(volume)) : null,
    /** Of the way to the next tier, in per cent. */
    progress: hasProgress ? roundUp(volume.divide(nextVolume).multiply(100)) : null,
    currentMakerFee: toText(maker?.fee),
    currentTakerFee: toText(taker?.fee),
    nextMakerFee: toText(maker?.next_fee),
    nextTakerFee: toText(taker?.next_fee),
  }
}
