import i18next from 'i18next'
import { useStore } from 'react-redux'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState, Selector } from '@veltra/framework/state'
import { accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { useNewProtection } from '@veltra/user-account/useNewProtection'

interface RefusedCodeOptions {
  /** Whether the account asks for a code, as far as the app knows. */
  isNeeded: Selector<boolean>
  /** The type of the action that was refused. */
  about: string
  /** Whether the user can still be asked. */
  canAsk?: () => Promise<boolean>
}

/**
 * For an order, a change or a cancellation that was refused for its second factor. True where the account has begun to ask for
 * a code, which can then go with another try; else the user is told what was wrong.
 */
export const useRefusedCode = ({ isNeeded, about, canAsk }: RefusedCodeOptions) => {
  const { getState } = useStore<RootState>()
  const isNewlyProtected = useNewProtection()
  const explain = (wasSent: boolean, isNew: boolean) => {
    if (wasSent) return 'General_Permission_denied_2FA_authentication_failed'
    if (isNew) return 'codeNeeded'
    return accountSettingsLoadedSelector(getState()) ? 'General_Permission_denied' : 'codeUnknown'
  }
  return async () => {
    // Where a code is needed, one was sent.
    const wasSent = isNeeded(getState())
    const isNew = !wasSent && (await isNewlyProtected(isNeeded))
    if (isNew && (!canAsk || (await canAsk()))) return true
    const key = `Errors.${explain(wasSent, isNew)}`
    ToastService.show({
      title: i18next.t(`${key}.title`),
      text: i18next.t(`${key}.message`),
      tone: 'negative',
      about,
    })
    return false
  }
}
