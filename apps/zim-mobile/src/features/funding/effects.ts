import { createLostMoneyNotices } from '@veltra/portfolio/history/lostMoney.effects'

export const effects = [createLostMoneyNotices()]
