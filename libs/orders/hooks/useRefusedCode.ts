import i18next from 'i18next'
import { useStore } from 'react-redux'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState, Selector } from '@veltra/framework/state'
import { accountSettingsLoadedSelector } from '@veltra/user-account/identity'
import { useNewProtection } from '@veltra/user-account/useNewProtection'

const tell = (error: string) =>
  ToastService.show({
    title: i18next.t(`Errors.${error}.title`),
    text: i18next.t(`Errors.${error}.message`),
    tone: 'negative',
  })

/**
 * For an order, a change or a cancellation that was refused for its second factor. True where the account has begun to ask for
 * a code, which can then go with another try; else the user is told what was wrong.
 */
export const useRefusedCode = (isNeeded: Selector<boolean>) => {
  const { getState } = useStore<RootState>()
  const isNewlyProtected = useNewProtection()
  return async () => {
    // Where a code is needed, one was sent.
    const wasSent = isNeeded(getState())
    if (!wasSent && (await isNewlyProtected(isNeeded))) return true
    if (wasSent) tell('General_Permission_denied_2FA_authentication_failed')
    else tell(accountSettingsLoadedSelector(getState()) ? 'General_Permission_denied' : 'codeUnknown')
    return false
  }
}
