interface Range {
  low?: number
  high?: number
}

/** The ends of a known range that the live prices have passed. */
export const getWiderRange = (known: Range = {}, live: Range = {}): Range => ({
  low: known.low && live.low && live.low < known.low ? live.low : undefined,
  high: known.high && live.high && live.high > known.high ? live.high : undefined,
})
