import { lazyPart } from '@veltra/navigation/lazyScreen'
import { whenDrawn } from '@veltra/platform/whenDrawn'

export type { ExtraBanner, TopBannersProps } from './TopBannerStack'

/**
 * What the user has to know on every screen: trouble with the connection or the exchange, and what the screen asks
 * for. Each notice decides by itself whether it shows. Their code loads right after the first screen has drawn.
 */
export const TopBanners = lazyPart(async () => {
  await whenDrawn()
  return (await import('./TopBannerStack')).TopBannerStack
})
