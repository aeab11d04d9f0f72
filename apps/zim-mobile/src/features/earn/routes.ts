import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links = [link('goToStake', Routes.StakingSelectCurrency, { isPrivate: true })]
