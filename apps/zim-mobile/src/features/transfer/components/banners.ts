/** Every screen of a transfer tells when the futures venue is down. */
export const FUTURES_BANNERS = ['futures-status'] as const
