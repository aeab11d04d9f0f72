import { client } from '@veltra/platform/client'

export type PasskeyType = 'HardwareSecurityKey' | 'CrossDevicePasskey' | 'DeviceBoundPasskey' | 'Other'

/** What a passkey is tells the way by which it reaches the browser. The first that fits holds. */
const BY_TRANSPORT: readonly [string, PasskeyType][] = [
  ['usb', 'HardwareSecurityKey'],
  ['nfc', 'HardwareSecurityKey'],
  ['hybrid', 'CrossDevicePasskey'],
  ['internal', 'DeviceBoundPasskey'],
]

export const getPasskeyType = (transports: readonly string[]): PasskeyType =>
  BY_TRANSPORT.find(([transport]) => transports.includes(transport))?.[1] ?? 'Other'

const describeClient = ({ browser, version, system }: typeof client) =>
  [browser, version && `V${version}`, system && `(${system})`].filter(Boolean).join(' ')

/** A first name for a passkey that lives in this device. A key of its own has none: it is used with many devices. */
export const generatePasskeyDescription = (transports: readonly string[]) => {
  const type = getPasskeyType(transports)
  return type === 'CrossDevicePasskey' || type === 'DeviceBoundPasskey' ? describeClient(client) : undefined
}
