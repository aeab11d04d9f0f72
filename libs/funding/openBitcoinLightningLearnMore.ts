import { openInAppBrowser } from '@veltra/support/openInAppBrowser'

export const openBitcoinLightningLearnMore = () => void openInAppBrowser('learnLightningNetwork')
