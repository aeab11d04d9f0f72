import type { TagEvent } from 'react-native-nfc-manager'
import { findOtp } from './typedOtp'

/** An Android phone that still feels the key would open the web page which the key shows with its password. */
const LINGER_MS = 3000

let lingering: ReturnType<typeof setTimeout> | undefined

const readTag = ({ ndefMessage = [] }: TagEvent) =>
  findOtp(ndefMessage.map(({ payload }) => String.fromCharCode(...payload)).join(' '))

/**
 * The one-time password of a key that is held to the phone. Empty once the user, or `until`, has ended the waiting.
 * An iPhone shows the message in a window of its own.
 */
export const readHeldOtp = async (message: string, until?: Promise<unknown>) => {
  // Phones without the module fail here, not at their start.
  const { default: nfc, NfcAdapter, NfcEvents } = await import('react-native-nfc-manager')
  const stop = () => {
    nfc.setEventListener(NfcEvents.DiscoverTag, null)
    nfc.setEventListener(NfcEvents.SessionClosed, null)
    nfc.unregisterTagEvent().catch(() => undefined)
  }
  clearTimeout(lingering)
  await nfc.start()
  return new Promise<string>((resolve, reject) => {
    nfc.setEventListener(NfcEvents.DiscoverTag, tag => {
      const otp = readTag(tag)
      if (otp) resolve(otp)
    })
    nfc.setEventListener(NfcEvents.SessionClosed, error => (error ? reject(error) : resolve('')))
    void until?.then(() => resolve(''))
    nfc
      .registerTagEvent({
        alertMessage: message,
        invalidateAfterFirstRead: true,
        // The other way would take Android's app to the background for a moment.
        isReaderModeEnabled: true,
        readerModeFlags: NfcAdapter.FLAG_READER_NFC_A,
      })
      .catch(reject)
  }).finally(() => {
    lingering = setTimeout(stop, LINGER_MS)
  })
}
