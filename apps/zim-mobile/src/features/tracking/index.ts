import { lazyScreen } from '@veltra/navigation/lazyScreen'

export { trackingFlags } from '@veltra/app-shared/flags/tables/tracking'
export { trackingReducer } from './state/firstInvestment'

export const AttPrompt = lazyScreen(() => import('./screens/AttPrompt').then(screen => screen.AttPrompt))
