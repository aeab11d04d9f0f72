/*
 * Draws a rounded square crossed by a lattice of diagonals, four in each direction.
 */
import { createIcon } from './core/createIcon'

export const LogoPlaid = createIcon('LogoPlaid', {
  lines:
    'M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2h-14a2 2 0 0 1-2-2v-14a2 2 0 0 1 2-2zm-2 6l6-6m-6 12l12-12m-6 18l12-12m-6 12l6-6m-18-6l12 12m-6-18l12 12m-6-12l6 6m-18 6l6 6',
})
