interface Row {
  readonly vol: number
}

const SHORTEST = 5
const LONGEST = 95

const getWidths = (rows: readonly Row[], scale: number, isCumulative: boolean) => {
  let base = SHORTEST
  return rows.map(({ vol }) => {
    const width = base + (vol / scale) * (LONGEST - SHORTEST)
    if (isCumulative) base = width
    return width
  })
}

const sum = (rows: readonly Row[]) => rows.reduce((total, { vol }) => total + vol, 0)

/** How wide the volume bars behind the rows of an order book are, in percent of the row; the best rows come first. */
export const getProgressData = (asks: readonly Row[], bids: readonly Row[], volumeMode: string) => {
  // Rows without any volume have the shortest bars.
  const scale = Math.max(sum(asks), sum(bids)) || 1
  const isCumulative = volumeMode === 'cumulative'
  return {
    bids: getWidths(bids, scale, isCumulative),
    asks: getWidths(asks, scale, isCumulative),
  }
}
