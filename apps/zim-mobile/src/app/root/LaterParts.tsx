import { Toast } from '@veltra/common-components/toast'
import { FundingProvider } from '@veltra/funding/sdk/FundingProvider'
import { useNotifications } from '@veltra/notifications/permission/useNotifications'
import { useSetLogoutHandlerOnSessionEnd } from '../navigation/useSetLogoutHandlerOnSessionEnd'
import { Dialogs } from './Dialogs'
import { useFetchUserDataBackground } from './useFetchUserDataBackground'
import { useKeepStatusBar } from './useKeepStatusBar'
import { useTellRefusedAmount } from './useTellRefusedAmount'
import { useTrackBankLinking } from './useTrackBankLinking'

/** What belongs to the whole app, but to no first screen. */
export const LaterParts = () => {
  useFetchUserDataBackground()
  useNotifications()
  useSetLogoutHandlerOnSessionEnd()
  useTrackBankLinking()
  useKeepStatusBar()
  useTellRefusedAmount()

  return (
    <>
      <Toast.Root />
      <Toast.Controller />
      <Dialogs />
      <FundingProvider />
    </>
  )
}
