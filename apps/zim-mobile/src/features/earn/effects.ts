import { earnEffects } from '@veltra/earn/effects'
import { createStakingHistory } from './staking/history.effects'

export const effects = [...earnEffects, createStakingHistory()]
