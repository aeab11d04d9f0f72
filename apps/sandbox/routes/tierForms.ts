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
const answersOf = perAccount(() => ({ corporate: {}, individual: {} }))

const keepCorporate = ({ account, body }: SignedInCall) => Object.assign(answersOf(account).corporate, body)

export const tierFormRoutes = [
  signedIn(readTier4Individual, ({ account }) => answersOf(account).individual),
  signedIn(completeTier4Individual, ({ account, body }) =>
    Object.assign(answersOf(account).individual, body),
  ),
  signedIn(readTier4Corporate, ({ account }) => answersOf(account).corporate),
  signedIn(completeTier4Corporate, keepCorporate),
  signedIn(wipTier4Corporate, keepCorporate),
  signedIn(convertToCorporate, ({ account }) => {
    Object.assign(answersOf(account).corporate, { is_corporate: true })
  }),
]
