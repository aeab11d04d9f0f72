import { useCameraPermissions } from 'expo-camera'

export type CameraPermission = {
  /** What the user has said; without an answer the user can be asked. */
  status: 'undetermined' | 'granted' | 'denied'
  granted: boolean
  /** False once only the system's settings can give the permission. */
  canAskAgain: boolean
}

/** Whether the app may use the camera, undefined until that is read, and how to ask for it. */
export const useCameraPermission = (): [CameraPermission | undefined, () => Promise<CameraPermission>] => {
  const [permission, request] = useCameraPermissions()
  return [permission ?? undefined, request]
}
