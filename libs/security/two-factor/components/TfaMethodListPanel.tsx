/*
 * Lists second factors as cards that the user can tap, with the master key in a card of its own at
 * the end. The options are put into a fixed order, each type is looked up in the icon table and in
 * the caller's labels, and a tap hands the method and the id of that configuration to the caller.
 * The panel keeps no state.
 */
import type { TfaMethod } from '@veltra/api/enumerations'
import type { TwoFactorConfiguration } from '@veltra/api/operations/secondFactorRecords'
import { Card, type CardProps } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Group } from '@veltra/design/group'
import { ChevronRightSmall } from '@veltra/design/icons/ChevronRightSmall'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Key } from '@veltra/design/icons/Key'
import { LockInput } from '@veltra/design/icons/LockInput'
import { Passkey } from '@veltra/design/icons/Passkey'
import { Phone } from '@veltra/design/icons/Phone'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

type Method = Exclude<TfaMethod, 'none'>
type Option = Pick<TwoFactorConfiguration, 'type' | 'id'>

/**
 * The place in this array is the rank in the list. A type that is missing here would get -1 from
 * `indexOf` and come before the passkeys.
 */
const ORDER: readonly Method[] = ['webauthn', 'google_auth_hotp', 'google_auth_totp', 'yubikey', 'password']

/**
 * `satisfies` makes the compiler ask for an icon for each method, and the keys of this table in
 * turn set which labels a caller must pass.
 */
export const TFA_METHODS_LIST_OPTION_ICONS = {
  google_auth_hotp: Phone,
  google_auth_totp: Phone,
  masterKey: Key,
  password: LockInput,
  webauthn: Passkey,
  yubikey: Yubikey,
} satisfies Record<Method | 'masterKey', IconComponent>

interface ItemProps extends Pick<CardProps, 'groupPosition' | 'onPress'> {
  icon: IconComponent
  label: string
}

export const TfaMethodListPanelItem = ({ icon, label, ...props }: ItemProps) => (
  <Card {...props} accessibilityLabel={label}>
    <Layout horizontal align="center" gap={3}>
      <CircleIcon icon={icon} />
      <Layout flex>
        <Text type="label1">{label}</Text>
      </Layout>
      <ChevronRightSmall tone="dimmed" />
    </Layout>
  </Card>
)

interface Props {
  /** At most one of each type. */
  tfaOptions: readonly Option[]
  /**
   * Just the first one is offered, whatever its type, and not when the user is answering with it
   * already.
   */
  tfaMasterOptions?: readonly Option[]
  /** With which the user answers now. */
  currentTfaId?: string
  selectTFA: (method: Method, id: string) => void
  translations: { listLabels: Record<keyof typeof TFA_METHODS_LIST_OPTION_ICONS, string> }
}

/** The other ways in which the user may give a second factor. */
export const TfaMethodListPanel = ({
  tfaOptions,
  tfaMasterOptions,
  currentTfaId,
  selectTFA,
  translations: { listLabels },
}: Props) => {
  const masterKey = tfaMasterOptions?.[0]
  // `toSorted` returns a new array, so the caller's stays as it was. A password (4) and a
  // `google_auth_totp` (2) come out with the app first.
  const options = tfaOptions.toSorted((one, other) => ORDER.indexOf(one.type) - ORDER.indexOf(other.type))
  return (
    <Group allowed={[TfaMethodListPanelItem]}>
      {options.map(({ type, id }) => (
        <TfaMethodListPanelItem
          key={type}
          icon={TFA_METHODS_LIST_OPTION_ICONS[type]}
          label={listLabels[type]}
          onPress={() => selectTFA(type, id)}
        />
      ))}
      {masterKey && masterKey.id !== currentTfaId && (
        <TfaMethodListPanelItem
          icon={TFA_METHODS_LIST_OPTION_ICONS.masterKey}
          label={listLabels.masterKey}
          onPress={() => selectTFA(masterKey.type, masterKey.id)}
        />
      )}
    </Group>
  )
}
