import { lazyScreen } from '@veltra/navigation/lazyScreen'

export { trackingFlags } from './flags'
export { trackingReducer } from './state/firstInvestment'
export { trackingEffects } from './state/trackingEffects'

export const AttPrompt = lazyScreen(() => import('./screens/AttPrompt').then(screen => screen.AttPrompt))
