import { useEffect, useRef, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import {
  resetPassword,
  resetPasswordSelector,
  setResetPasswordError,
  setResetPasswordSuccess,
} from '@veltra/authentication/auth'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { CreateNewPasswordView } from '../components/CreateNewPasswordView'
import { MasterKey } from '../components/MasterKey'

/** Opened by the link in the e-mail about a forgotten password. */
export const CreateNewPasswordAuth = () => {
  const dispatch = useDispatch()
  const { key = '' } = useParams<Routes.CreateNewPassword>()
  const { navigate, replace, goBack } = useNavigation()
  const { error, isUnknown, loading, success } = useSelector(resetPasswordSelector)
  const [username, setUsername] = useState('')
  const [password, setPassword] = useState('')
  const [hasMasterKey, setHasMasterKey] = useState(false)
  const [masterKey, setMasterKey] = useState('')
  /** What an earlier link has led to says nothing about this one. */
  const hasSubmitted = useRef(false)

  useEffect(() => {
    dispatch(setResetPasswordError(false))
    dispatch(setResetPasswordSuccess(false))
  }, [dispatch])

  const showOutcome = useEffectEvent(() => {
    if (!hasSubmitted.current) return
    if (success) replace(Routes.CreateNewPasswordSuccess)
    else if (error) navigate(Routes.ResetPasswordErrorPanel)
  })
  useEffect(() => showOutcome(), [success, error])

  // Who left now would not learn which password counts.
  useBlockScreenWhileLoading(loading)

  const isNextDisabled = !username.trim() || (hasMasterKey && !masterKey)
  const submit = () => {
    if (isNextDisabled) return
    hasSubmitted.current = true
    dispatch(resetPassword(key, password, username.trim(), hasMasterKey ? masterKey : undefined))
  }

  return (
    <CreateNewPasswordView
      username={username}
      password={password}
      isNextDisabled={isNextDisabled}
      isLoading={loading}
      hasError={error && !isUnknown}
      onUsername={setUsername}
      onPassword={setPassword}
      onDone={submit}
      onContinue={() => {
        trackEvent('Onboarding - New password: Continue')
        dismissKeyboard()
        submit()
      }}
      onBack={() => loading || goBack()}
    >
      <MasterKey
        hasMasterKey={hasMasterKey}
        masterKey={masterKey}
        hasError={error && !isUnknown}
        onToggle={setHasMasterKey}
        onChange={setMasterKey}
      />
    </CreateNewPasswordView>
  )
}
