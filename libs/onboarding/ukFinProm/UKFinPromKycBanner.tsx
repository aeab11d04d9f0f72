import { toCome } from '@veltra/framework/toCome'

/** Leads to the questions, or tells how long there is to wait. */
export const UKFinPromKycBanner = toCome('The banner with the questions for British users', () => null)
