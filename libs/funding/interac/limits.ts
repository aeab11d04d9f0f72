/** How much an account may move by Interac within a while. The exchange keeps to them, the app only tells them. */
export const DEPOSIT_LIMITS = { DAILY: 3000, WEEKLY: 10_000, MONTHLY: 20_000 } as const
export const WITHDRAWAL_LIMITS = { DAILY: 10_000, WEEKLY: 50_000, MONTHLY: 100_000 } as const
