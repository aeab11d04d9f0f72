import { earnEffects } from '@veltra/earn/effects'
import type { EffectGroups } from '@veltra/navigation/Feature'
import { createStakingHistory } from './staking/history.effects'

export const effects: EffectGroups = { 30: [...earnEffects, createStakingHistory()] }
