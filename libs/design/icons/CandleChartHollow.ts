import { createIcon } from './core/createIcon'

export const CandleChartHollow = createIcon('CandleChartHollow', {
  lines:
    'M7 3v3m0 10v5m10-18v5m0 7v6m-11-15h2a1 1 0 0 1 1 1v8a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1v-8a1 1 0 0 1 1-1zm10 2h2a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-2a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1z',
})
