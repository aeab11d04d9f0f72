import { delay } from '@veltra/app-shared/utils/time'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import type { TopBannersProps } from './TopBannerStack'

export type { ExtraBanner, TopBannersProps } from './TopBannerStack'

const RETRY_IN_MS = 5000

/** A screen must not fail because a browser could not load its notices. */
const loadStack = async (): Promise<React.ComponentType<TopBannersProps>> => {
  try {
    return (await import('./TopBannerStack')).TopBannerStack
  } catch {
    await delay(RETRY_IN_MS)
    return loadStack()
  }
}

/**
 * What the user has to know on every screen: trouble with the connection or the exchange, and what the screen asks
 * for. Each notice decides by itself whether it shows. Their code loads right after the first screen has drawn.
 */
export const TopBanners = lazyScreen(loadStack)
