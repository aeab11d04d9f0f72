import { WithdrawalGallery } from './WithdrawalGallery'

export const gallery = { Withdrawals: WithdrawalGallery }
