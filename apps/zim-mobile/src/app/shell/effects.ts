import type { EffectGroups } from '@veltra/navigation/Feature'
import { errorEffects } from '../api/errorEffects'
import { appEffects } from '../startup/appEffects'
import { migrationEffects } from '../store/migrations'

export const effects: EffectGroups = { 2: appEffects, 3: migrationEffects, 13: errorEffects }
