/*
 * Keeps one set of form answers per account, apart for individuals and corporates, and hands it
 * back when the app asks for it.
 */
import {
  completeTier4Corporate,
  completeTier4Individual,
  convertToCorporate,
  readTier4Corporate,
  readTier4Individual,
  wipTier4Corporate,
} from '@veltra/api/operations/account'
import { perAccount } from '../accounts/perAccount'
import { signedIn, type SignedInCall } from '../http/route'

/** The answers that an account gives to reach the highest tier. */
export const tierFormsOf = perAccount(() => ({ corporate: {}, individual: {}, isCorporate: false }))

/**
 * Completing and saving halfway both end here. The body is merged into what is kept, so fields
 * from an earlier call stay unless they are sent again, and the answer is the merged whole.
 */
const keepCorporate = ({ account, body }: SignedInCall) => Object.assign(tierFormsOf(account).corporate, body)

export const tierFormRoutes = [
  signedIn(readTier4Individual, ({ account }) => tierFormsOf(account).individual),
  signedIn(completeTier4Individual, ({ account, body }) =>
    Object.assign(tierFormsOf(account).individual, body),
  ),
  signedIn(readTier4Corporate, ({ account }) => tierFormsOf(account).corporate),
  signedIn(completeTier4Corporate, keepCorporate),
  signedIn(wipTier4Corporate, keepCorporate),
  signedIn(convertToCorporate, ({ account }) => {
    tierFormsOf(account).isCorporate = true
  }),
]
