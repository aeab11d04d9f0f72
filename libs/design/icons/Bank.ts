import { createIcon } from './core/createIcon'

export const Bank = createIcon('Bank', {
  lines:
    'M10 18v-7m1.119-8.795a2 2 0 0 1 1.762 0l7.84 3.846a.5 .5 0 0 1-.221 .949h-17a.5 .5 0 0 1-.22-.949zm2.881 15.795v-7m4 7v-7m-15 11h18m-15-4v-7',
})
