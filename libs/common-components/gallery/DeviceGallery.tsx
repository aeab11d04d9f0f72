/*
 * Runs device features one at a time from buttons and shows what came of them. Each action is a
 * function that returns a promise; its result or its error lands in the same state, replacing the
 * previous one. The text below prints it, and a result that has a width is drawn as a picture too.
 */
import { useState } from 'react'
import { Image, StyleSheet } from 'react-native'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Text } from '@veltra/design/text'
import { deletePickedFiles } from '@veltra/platform/files'
import { pickFile, pickPhoto, requestPhotoPermission } from '@veltra/platform/pickers'
import { resizePicture } from '@veltra/platform/pictures'
import { securityKey } from '@veltra/platform/securityKey'
import { shareText } from '@veltra/platform/share'

const OTP_TEXTS = { title: 'Touch your YubiKey', cancel: 'Cancel', hold: 'Hold it to your phone' }
const WIDTH = 200

/**
 * Asks for permission first; the error thrown without it ends up as text on the screen. When no
 * photo comes back, the answer is undefined and nothing is shown.
 */
const choosePhoto = async () => {
  if (!(await requestPhotoPermission())) throw new Error('No permission')
  const photo = await pickPhoto(0.8)
  if (!photo) return undefined
  // Keeps the proportions at a fixed width: 4000 by 3000 becomes 200 by 150, and 3000 by 4000
  // becomes 200 by 267.
  const height = Math.round((photo.height / photo.width) * WIDTH)
  return resizePicture(photo.uri, { width: WIDTH, height }, 0.8)
}

/** Nothing but a device can show whether these work there. */
const ACTIONS: Readonly<Record<string, () => Promise<unknown>>> = {
  'Choose a file': () => pickFile(['application/pdf', 'image/*']),
  'Choose a photo': choosePhoto,
  'Delete what was chosen': deletePickedFiles,
  'Share a text': () => shareText('bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq', 'Bitcoin'),
  'Read a YubiKey': () => securityKey.readOtp(OTP_TEXTS),
}

export const DeviceGallery = () => {
  const [answer, setAnswer] = useState<unknown>()
  // The cast holds for pictures only. Other answers have no width, which is why that is checked
  // before an image is drawn.
  const picture = answer as { uri: string; width: number; height: number } | undefined
  return (
    <Specimens title="device">
      {Object.entries(ACTIONS).map(([text, act]) => (
        <Button key={text} text={text} size="sm" onPress={() => void act().then(setAnswer, setAnswer)} />
      ))}
      <Text>{answer instanceof Error ? answer.message : JSON.stringify(answer)}</Text>
      {picture?.width && <Image source={picture} style={styles.picture} />}
    </Specimens>
  )
}

/**
 * A square frame, whatever the proportions of the picture.
 */
const styles = StyleSheet.create({
  picture: { width: WIDTH, height: WIDTH, borderRadius: Foundation.borderRadius[6] },
})
