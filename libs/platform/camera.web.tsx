/*
 * Shows the camera's stream in a video element and hands the parent a handle to take a picture,
 * pause and resume. Two effects share that element: one runs the stream, the other looks for codes
 * while `onScan` is given. A picture is a copy of the video's current frame, so there is none
 * before the first frame has arrived.
 */
import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react'
import { StyleSheet, View } from 'react-native'
import type { CameraProps } from './camera'
import { drawFrame, hasPicture, startCamera, watchForCodes } from './cameraStream.web'
import { takeFromCanvas } from './pictures.web'
import { useEffectEvent } from './useEffectEvent'

export type { CameraHandle, CameraProps, Picture } from './camera'
export { useCameraPermission, type CameraPermission } from './cameraPermission.web'

export const hasFlash = false

/** What the camera sees. It is to be shown only once the user has allowed it. */
export const Camera = ({ ref, facing = 'back', onScan, style }: CameraProps) => {
  const video = useRef<HTMLVideoElement>(null)
  const isScanning = !!onScan
  // The search runs on across renders: its effect depends on `isScanning` alone, not on which
  // function `onScan` is.
  const report = useEffectEvent((data: string) => onScan?.({ data }))

  // Turning scanning on or off restarts the stream, as the wanted width differs: 1280 for codes,
  // 9999 for pictures.
  useEffect(() => {
    const purpose = isScanning ? 'code' : 'picture'
    return video.current ? startCamera(video.current, { facing, purpose }) : undefined
  }, [facing, isScanning])
  useEffect(
    () => (video.current && isScanning ? watchForCodes(video.current, data => report(data)) : undefined),
    [isScanning],
  )
  useImperativeHandle(ref, () => ({
    takePicture: async quality => {
      // Waits up to 10 seconds for a first frame, then gives undefined rather than an empty
      // picture.
      if (!video.current || !(await hasPicture(video.current))) return undefined
      // The front camera's mirroring is only a style of the element, so the frame drawn here isn't
      // mirrored.
      return takeFromCanvas(drawFrame(video.current).canvas, quality)
    },
    pause: () => video.current?.pause(),
    resume: () => void video.current?.play(),
  }))

  return (
    <View style={[styles.frame, style]}>
      <video ref={video} muted playsInline style={{ ...PICTURE, ...(facing === 'front' && MIRRORED) }} />
    </View>
  )
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } })

const PICTURE: CSSProperties = { position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }
/** As in a mirror, or nobody finds the middle of the picture. */
const MIRRORED: CSSProperties = { transform: 'scaleX(-1)' }
