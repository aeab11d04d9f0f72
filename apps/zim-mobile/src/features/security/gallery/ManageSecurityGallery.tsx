import { useState } from 'react'
import { usePasswordRequirements } from '@veltra/authentication/passwordRequirements'
import { Container } from '@veltra/design/container'
import { Passkey } from '@veltra/design/icons/Passkey'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { PasswordInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { AddAuthenticatorStepItem } from '@veltra/security/two-factor/components/AddAuthenticatorStepItem'
import { PasskeyItem } from '@veltra/security/two-factor/components/PasskeyItem'
import { PasswordRequirements } from '@veltra/security/two-factor/components/PasswordRequirements'
import { SecurityItem } from '@veltra/security/two-factor/components/SecurityItem'

const doNothing = () => undefined

const PASSKEY_TEXTS = {
  crossDevicePasskey: 'Passkey on a phone',
  deviceBoundPasskey: 'Passkey on a computer',
  hardwareSecurityKey: 'Security key',
  menuButtons: { edit: 'Rename', remove: 'Remove' },
}

const RULES = {
  header: 'Your password needs:',
  length: 'At least 12 characters',
  number: 'A number',
  specialCharacter: 'A special character',
  letter: 'A letter',
}

export const ManageSecurityGallery = () => {
  const [password, setPassword] = useState('lantern 8')
  const requirements = usePasswordRequirements(password)
  return (
    <Layout gap={5}>
      <Container>
        <SecurityItem
          icon={Passkey}
          text="Passkeys"
          badge={{ tone: 'positive', text: 'On (2)' }}
          onPress={doNothing}
        />
        <SecurityItem
          icon={Yubikey}
          text="YubiKey"
          badge={{ tone: 'warning', text: 'Action required' }}
          onPress={doNothing}
        />
      </Container>
      {['hybrid', 'internal', 'usb'].map(transport => (
        <PasskeyItem
          key={transport}
          id={transport}
          description="Added in May"
          transports={[transport]}
          numberOf2FAConfigurations={3}
          onPressEditPasskey={doNothing}
          onPressRemovePasskey={doNothing}
          onPressCannotRemoveLast2FAMethod={doNothing}
          translations={PASSKEY_TEXTS}
        />
      ))}
      <AddAuthenticatorStepItem
        number={1}
        onPressLink={doNothing}
        translations={{ title: 'Get an app', text: 'Any authenticator app will do.', linkText: 'Learn more' }}
      />
      <PasswordInput
        label="New password"
        value={password}
        onChange={setPassword}
        showPasswordAccessibilityLabel="Show password"
        hidePasswordAccessibilityLabel="Hide password"
      />
      <PasswordRequirements {...requirements} translations={RULES} />
    </Layout>
  )
}
