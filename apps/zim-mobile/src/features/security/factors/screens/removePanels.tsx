import { CannotRemoveLast2FAMethod } from '@veltra/security/two-factor/screens/CannotRemoveLast2FAMethod'
import { Remove2FA } from '@veltra/security/two-factor/screens/Remove2FA'
import { BottomSheet } from '@veltra/common-components/bottom-sheet'
import { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useSheet } from '../../hooks/useSheet'
import { useStepUpReturn } from '../hooks/useStepUpReturn'
import { useTextsOf } from '../hooks/useTextsOf'
import { showFailure, showSuccess } from '../showResult'

type Removal = 'removeAuthenticatorApp' | 'removePasskey' | 'removeStaticPassword' | 'removeYubiKey'

/** These can't be added any more, and their screens have nothing to show once they are gone. */
const OUTDATED: readonly Removal[] = ['removeStaticPassword', 'removeYubiKey']

const createRemovePanel = (removal: Removal) => () => {
  const { id, name, description } = useParams<Routes.RemovePasskeyPanel>()
  const { sheet, close } = useSheet()
  const texts = useTextsOf(removal)

  const finish = () => {
    // Who has closed the sheet meanwhile stays where they are.
    if (OUTDATED.includes(removal)) sheet.current?.leadTo(Routes.Security)
    close(() => showSuccess(texts))
  }
  return (
    <BottomSheet ref={sheet} title={texts.title}>
      <Remove2FA
        {...useStepUpReturn()}
        id={id}
        name={name}
        description={description}
        translations={texts}
        onPressRemoveSuccess={finish}
        onPressRemoveError={error => close(() => showFailure(texts, error))}
      />
    </BottomSheet>
  )
}

export const RemoveAuthenticatorAppPanel = createRemovePanel('removeAuthenticatorApp')
export const RemovePasskeyPanel = createRemovePanel('removePasskey')
export const RemoveStaticPasswordPanel = createRemovePanel('removeStaticPassword')
export const RemoveYubiKeyPanel = createRemovePanel('removeYubiKey')

export const CannotRemoveLast2FAMethodPanel = () => {
  const { sheet, close } = useSheet()
  const texts = useTextsOf('cannotRemoveLast2faMethod')
  return (
    <BottomSheet ref={sheet} title={texts.title}>
      <CannotRemoveLast2FAMethod translations={texts} onPressGotIt={() => close()} />
    </BottomSheet>
  )
}
