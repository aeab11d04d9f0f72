import { createIcon } from './core/createIcon'

export const Bell = createIcon('Bell', {
  lines:
    'M10.268 21a2 2 0 0 0 3.464 0m-10.47-5.674a1 1 0 0 0 .738 1.674h16a1 1 0 0 0 .74-1.673c-1.33-1.371-2.74-2.828-2.74-7.327a6 6 0 0 0-12 0c0 4.499-1.411 5.956-2.738 7.326',
})
