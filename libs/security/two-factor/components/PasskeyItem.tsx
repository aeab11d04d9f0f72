/*
 * Shows one passkey or security key with its menu. The transports determine the kind, which gives
 * the icon and the title, while the user's own description goes below. The parent carries out what
 * is chosen; this row only decides which callback a press on removal reaches.
 */
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Computer } from '@veltra/design/icons/Computer'
import { Phone } from '@veltra/design/icons/Phone'
import { Yubikey } from '@veltra/design/icons/Yubikey'
import { getPasskeyType, type PasskeyType } from '../passkeyDescription'
import { FactorMenu } from './FactorMenu'
import { SecurityManageTfaItem } from './SecurityManageTfaItem'

type Kind = 'crossDevicePasskey' | 'deviceBoundPasskey' | 'hardwareSecurityKey'

/**
 * Keyed by every PasskeyType, so a new type doesn't compile until it has an entry here. Keys of an
 * unrecognised type look like hardware keys.
 */
const KINDS: Record<PasskeyType, { icon: IconComponent; text: Kind }> = {
  CrossDevicePasskey: { icon: Phone, text: 'crossDevicePasskey' },
  DeviceBoundPasskey: { icon: Computer, text: 'deviceBoundPasskey' },
  HardwareSecurityKey: { icon: Yubikey, text: 'hardwareSecurityKey' },
  Other: { icon: Yubikey, text: 'hardwareSecurityKey' },
}

export interface PasskeyItemActions {
  onPressEditPasskey: (passkey: { id: string; description: string }) => void
  /**
   * Also receives the translated name of the kind, which editing doesn't need.
   */
  onPressRemovePasskey: (passkey: { id: string; description: string; name: string }) => void
  /**
   * Called in place of the removal when this is the account's only second factor.
   */
  onPressCannotRemoveLast2FAMethod: () => void
}

interface PasskeyItemProps extends PasskeyItemActions {
  id: string
  description: string
  /**
   * Left out, it counts as an empty list when the kind is worked out.
   */
  transports?: readonly string[]
  /** How many second factors the account has for its sign-in, of all kinds. */
  numberOf2FAConfigurations: number
  translations: Record<Kind, string> & { menuButtons: { edit: string; remove: string } }
}

export const PasskeyItem = ({
  id,
  description,
  transports = [],
  numberOf2FAConfigurations,
  translations,
  ...props
}: PasskeyItemProps) => {
  const { icon, text } = KINDS[getPasskeyType(transports)]
  const name = translations[text]
  // The count covers all kinds: a lone passkey beside an authenticator app makes 2 and may go,
  // while with 1 the user is told that the last method has to stay.
  const remove = () => {
    if (numberOf2FAConfigurations === 1) props.onPressCannotRemoveLast2FAMethod()
    else props.onPressRemovePasskey({ id, description, name })
  }
  return (
    <SecurityManageTfaItem
      icon={icon}
      title={name}
      text={description}
      actionIconButton={
        <FactorMenu
          name={description || name}
          translations={translations.menuButtons}
          onEdit={() => props.onPressEditPasskey({ id, description })}
          onRemove={remove}
          testID="passkeyItem.menuOption"
        />
      }
    />
  )
}
