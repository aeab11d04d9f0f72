import { DeviceEventEmitter } from 'react-native'
import { sessionService } from '../../libs/authentication/sessionService'
import { loadUserSession } from '../../libs/authentication/zimAuth'
import { signIn } from './account'
import { onPhone, until } from './phone'

onPhone(
  'a new phone is let in by the link of a mail, and unlocked by its passcode',
  async ({ phone, exchange }) => {
    const { press, see, type } = phone
    const signedIn = signIn(phone, 'lena', 'silver-river-63!')
    await see('Approve new device')
    DeviceEventEmitter.emit('url', { url: `veltrazim:/${exchange.mails.at(-1)?.path}` })
    await signedIn
    await see('Go to Account')
    const { store } = await import('../../apps/zim-mobile/src/app/store/store')
    await until(() => store.getState().zimAuth.hasPasscode)
    // As the app does when it starts, and has only what is stored.
    Object.assign(sessionService, { storedCsrf: undefined })
    store.dispatch(loadUserSession())
    await type('Enter your passcode', '000000')
    await press('Try again')
    await type('Enter your passcode', '135790')
    await press('Go to Account')
    await see(/^lena/)
  },
)
