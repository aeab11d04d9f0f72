import { Button } from '@veltra/design/button'
import { Group } from '@veltra/design/group'
import { Passkey } from '@veltra/design/icons/Passkey'
import { Phone } from '@veltra/design/icons/Phone'
import { Layout } from '@veltra/design/layout'
import { SecurityKeyOption } from '@veltra/security/two-factor/components/SecurityKeyOption'
import { SecurityManageTfaItem } from '@veltra/security/two-factor/components/SecurityManageTfaItem'
import { SecuritySection } from '@veltra/security/two-factor/components/SecuritySection'
import { TfaMethodListPanel } from '@veltra/security/two-factor/components/TfaMethodListPanel'

const LABELS = {
  google_auth_hotp: 'Authenticator app',
  google_auth_totp: 'Authenticator app',
  masterKey: 'Master key',
  password: 'Second password',
  webauthn: 'Passkey or security key',
  yubikey: 'YubiKey',
}

const doNothing = () => undefined

export const SecondFactorGallery = () => (
  <Layout gap={5}>
    <TfaMethodListPanel
      tfaOptions={[
        { type: 'password', id: 'a' },
        { type: 'webauthn', id: 'b' },
      ]}
      tfaMasterOptions={[{ type: 'password', id: 'c' }]}
      selectTFA={doNothing}
      translations={{ listLabels: LABELS }}
    />
    <SecuritySection title="Sign-in">
      <SecurityManageTfaItem icon={Phone} title="Authenticator app" />
      <SecurityManageTfaItem
        icon={Passkey}
        title="Work laptop"
        text="Added in May"
        actionIconButton={<Button text="Remove" emphasis="none" size="md" onPress={doNothing} />}
      />
    </SecuritySection>
    <Group allowed={[SecurityKeyOption]}>
      <SecurityKeyOption title="Hold it to your phone" description="For keys with NFC" onPress={doNothing} />
      <SecurityKeyOption title="Plug it in" description="For keys with a plug" onPress={doNothing} />
    </Group>
  </Layout>
)
