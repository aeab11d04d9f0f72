import { Toast } from '@veltra/common-components/toast'
import { FundingProvider } from '@veltra/funding/sdk/FundingProvider'
import { useNotifications } from '@veltra/notifications/permission/useNotifications'
import { useSetLogoutHandlerOnSessionEnd } from '../navigation/useSetLogoutHandlerOnSessionEnd'
import { Dialogs } from './Dialogs'
import { useFetchUserDataBackground } from './useFetchUserDataBackground'
import { useKeepStatusBar } from './useKeepStatusBar'
import { useTellRefusedPaste } from './useTellRefusedPaste'
import { useTrackBankLinking } from './useTrackBankLinking'

/** What belongs to the whole app, but to no first screen. */
export const LaterParts = () => {
  useFetchUserDataBackground()
  useNotifications()
  useSetLogoutHandlerOnSessionEnd()
  useTrackBankLinking()
  useKeepStatusBar()
  useTellRefusedPaste()

  return (
    <>
      <Toast.Root />
      <Toast.Controller />
      <Dialogs />
      <FundingProvider />
    </>
  )
}
