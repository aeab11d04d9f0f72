import type { EffectGroups } from '@veltra/navigation/Feature'
import { createLostMoneyNotices } from '@veltra/portfolio/history/lostMoney.effects'

export const effects: EffectGroups = { 51: [createLostMoneyNotices()] }
