// Part of the package's interface; the app's own screens don't call it.

import { openInAppBrowser } from '@veltra/support/openInAppBrowser'

export const openBitcoinLightningLearnMore = () => void openInAppBrowser('learnLightningNetwork')
