import { useCameraPermissions } from 'expo-camera'

export type CameraPermission = {
  /** What the user has said; without an answer the user can be asked. */
  status: 'undetermined' | 'granted' | 'denied'
  granted: boolean
  /** False once only the system's settings can give the permission. */
  canAskAgain: boolean
  /** Told by browsers: there is no camera that the user could allow. */
  isMissing?: boolean
}

type Look = () => Promise<CameraPermission>

/** Whether the app may use the camera, undefined until that is read; how to ask for it, and how to read it again. */
export const useCameraPermission = (): [CameraPermission | undefined, request: Look, read: Look] => {
  const [permission, request, read] = useCameraPermissions()
  return [permission ?? undefined, request, read]
}
