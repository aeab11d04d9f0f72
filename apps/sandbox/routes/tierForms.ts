import { perAccount } from '../accounts/perAccount'
import { guarded, signedIn } from '../http/route'

/** The answers that an account gives to reach the highest tier. */
const answersOf = perAccount(() => ({ corporate: {}, individual: {} }))

const settings = guarded('settingsaccount')

export const tierFormRoutes = [
  ...(['corporate', 'individual'] as const).flatMap(kind => [
    signedIn.get(`/account/profile/tier4-${kind}`, ({ account }) => answersOf(account)[kind]),
    settings.post(`/account/profile/tier4-${kind}`, ({ account, body }) =>
      Object.assign(answersOf(account)[kind], body),
    ),
  ]),

  settings.patch('/account/profile/tier4-corporate', ({ account, body }) =>
    Object.assign(answersOf(account).corporate, body),
  ),

  settings.post('/account/profile/convert-to-corporate', ({ account }) => {
    Object.assign(answersOf(account).corporate, { is_corporate: true })
  }),
]
