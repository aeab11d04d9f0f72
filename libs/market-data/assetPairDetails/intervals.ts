/** The time frames of a chart: the key of the label, the minutes of a candle, and how many candles are shown. */
export const intervals = {
  '1m': { name: 'CHART.INTERVALS.1m', options: { interval: 1, count: 60 } },
  '5m': { name: 'CHART.INTERVALS.5m', options: { interval: 5, count: 72 } },
  '15m': { name: 'CHART.INTERVALS.15m', options: { interval: 15, count: 96 } },
  '1H': { name: 'CHART.INTERVALS.1H', options: { interval: 60, count: 72 } },
  '4H': { name: 'CHART.INTERVALS.4H', options: { interval: 240, count: 42 } },
  '1D': { name: 'CHART.INTERVALS.1D', options: { interval: 1440, count: 90 } },
  '1W': { name: 'CHART.INTERVALS.1W', options: { interval: 10_080, count: 52 } },
} as const

export type TimeFrameId = keyof typeof intervals
