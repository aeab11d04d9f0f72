/*
 * Draws a cut gem: its outline, the inner facets and a level line at y 9.
 */
import { createIcon } from './core/createIcon'

export const Nft = createIcon('Nft', {
  lines:
    'M10.5 3l-2.5 6 4 13 4-13-2.5-6m3.5 0a2 2 0 0 1 1.6 .8l3 4a2 2 0 0 1 .013 2.382l-7.99 10.986a2 2 0 0 1-3.247 0l-7.99-10.986a2 2 0 0 1 .014-2.382l2.998-3.997a2 2 0 0 1 1.602-.803zm-15 6h20',
})
