import { lazyScreen } from '@veltra/navigation/lazyScreen'

export { trackingFlags } from './flags'
export { trackingReducer } from './state/firstInvestment'

export const AttPrompt = lazyScreen(() => import('./screens/AttPrompt').then(screen => screen.AttPrompt))
