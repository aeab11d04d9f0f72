import { errorEffects } from '../api/errorEffects'
import { appEffects } from '../startup/appEffects'

export const effects = [...appEffects, ...errorEffects]
