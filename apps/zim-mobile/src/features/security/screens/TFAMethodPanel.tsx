import { useDispatch, useSelector } from 'react-redux'
import {
  setAuthError,
  setChangeTfaMethod,
  tfaMainOptionsSelector,
  tfaMasterOptionsSelector,
  tfaMethodIdSelector,
} from '@veltra/authentication/auth'
import { useParams } from '@veltra/navigation/useParams'
import { OtherMethodsSheet } from '../components/OtherMethodsSheet'

/** Offers other methods to who signs in. The sign-in then asks for the chosen one. */
export const TFAMethodPanel = () => {
  const params = useParams<'TFAMethods'>()
  const dispatch = useDispatch()
  return (
    <OtherMethodsSheet
      main={useSelector(tfaMainOptionsSelector)}
      masterKeys={useSelector(tfaMasterOptionsSelector)}
      currentMethod={params.currentMethod}
      currentId={useSelector(tfaMethodIdSelector)}
      scope="sign_in"
      onChoose={(method, id) => {
        // It spoke of the method that is left.
        dispatch(setAuthError())
        dispatch(setChangeTfaMethod(method, id))
      }}
    />
  )
}
