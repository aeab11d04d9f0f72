import { createIcon } from './core/createIcon'

export const CandleChart = createIcon('CandleChart', {
  lines: 'M7 3v3m0 10v5m10-18v5m0 7v6',
  solid:
    'M6 5.5h2a1.5 1.5 0 0 1 1.5 1.5v8a1.5 1.5 0 0 1-1.5 1.5h-2a1.5 1.5 0 0 1-1.5-1.5v-8a1.5 1.5 0 0 1 1.5-1.5zm10 2h2a1.5 1.5 0 0 1 1.5 1.5v5a1.5 1.5 0 0 1-1.5 1.5h-2a1.5 1.5 0 0 1-1.5-1.5v-5a1.5 1.5 0 0 1 1.5-1.5z',
})
