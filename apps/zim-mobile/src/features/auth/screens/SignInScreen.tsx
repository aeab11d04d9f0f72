import { useEffect, useEffectEvent } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { setChangeTfaMethod, tfaMainOptionsSelector } from '@veltra/authentication/auth'
import { onBackButton } from '@veltra/platform/backButton'
import { isTyped, SecondFactorForm } from '../components/SecondFactorForm'
import { SignInForm } from '../components/SignInForm'
import { useAfterLoginAttempt } from '../hooks/useAfterLoginAttempt'
import { useForgotten } from '../hooks/useForgotten'
import { useLeave } from '../hooks/useLeave'
import { useSignIn, type SignIn } from '../hooks/useSignIn'

type Method = NonNullable<SignIn['tfaMethod']>

const SecondFactor = ({ method, ...signIn }: SignIn & { method: Method }) => {
  const dispatch = useDispatch()
  const options = useSelector(tfaMainOptionsSelector)
  const other = options?.find(({ type }) => type !== method && isTyped(type))
  const goBack = useEffectEvent(() => {
    signIn.cancelSecondFactor()
    return true
  })
  useEffect(() => onBackButton(() => goBack()), [])

  const changeMethod = () => {
    signIn.clearError()
    if (other) dispatch(setChangeTfaMethod(other.type, other.id))
  }
  return (
    <SecondFactorForm
      key={method}
      {...signIn}
      method={method}
      onBack={signIn.cancelSecondFactor}
      onChangeMethod={other && changeMethod}
    />
  )
}

/** Asks for the name and the password, and then for the second factor of those accounts that have one. */
export const SignInScreen = () => {
  const signIn = useSignIn()
  const forgotten = useForgotten()
  const leave = useLeave()
  useAfterLoginAttempt()

  return signIn.tfaMethod ? (
    <SecondFactor {...signIn} method={signIn.tfaMethod} />
  ) : (
    <SignInForm {...signIn} {...forgotten} onClose={leave} />
  )
}
