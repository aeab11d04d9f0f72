import { useEffect, useState } from 'react'
import type { CameraPermission } from './cameraPermission'

export type { CameraPermission } from './cameraPermission'

const STATUSES = { prompt: 'undetermined', granted: 'granted', denied: 'denied' } as const

const toPermission = (state: PermissionState): CameraPermission => ({
  status: STATUSES[state],
  granted: state === 'granted',
  canAskAgain: state !== 'denied',
})

const NO_CAMERA: CameraPermission = { ...toPermission('denied'), isMissing: true }

const hasCamera = async () => {
  const devices = await navigator.mediaDevices.enumerateDevices()
  return devices.some(({ kind }) => kind === 'videoinput')
}

/** Tells the permission, and each change that the user makes to it beside the page. */
const followPermission = async (tell: (permission: CameraPermission) => void, signal: AbortSignal) => {
  // Browsers hide the cameras from pages that came over an open line.
  if (!navigator.mediaDevices) return tell(toPermission('denied'))
  try {
    const permission = await navigator.permissions.query({ name: 'camera' as PermissionName })
    permission.addEventListener('change', () => tell(toPermission(permission.state)), { signal })
    // Whoever hasn't answered yet is asked, and that tells.
    const isMissing = permission.state !== 'prompt' && !(await hasCamera())
    tell(isMissing ? NO_CAMERA : toPermission(permission.state))
  } catch {
    // Some browsers don't tell before they are asked.
    tell(toPermission('prompt'))
  }
}

const askPermission = async () => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    stream.getTracks().forEach(track => track.stop())
    return toPermission('granted')
  } catch (error) {
    return (error as DOMException).name === 'NotFoundError' ? NO_CAMERA : toPermission('denied')
  }
}

export const useCameraPermission = () => {
  const [permission, setPermission] = useState<CameraPermission>()
  useEffect(() => {
    const controller = new AbortController()
    void followPermission(setPermission, controller.signal)
    return () => controller.abort()
  }, [])

  const request = async () => {
    const answer = await askPermission()
    setPermission(answer)
    return answer
  }
  // Browsers don't ask again who has refused, and not all of them tell in another way.
  return [permission, request, request] as const
}
