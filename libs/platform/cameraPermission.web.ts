import { useEffect, useState } from 'react'
import type { CameraPermission } from './cameraPermission'

export type { CameraPermission } from './cameraPermission'

const STATUSES = { prompt: 'undetermined', granted: 'granted', denied: 'denied' } as const

const toPermission = (state: PermissionState): CameraPermission => ({
  status: STATUSES[state],
  granted: state === 'granted',
  canAskAgain: state !== 'denied',
})

/** Some browsers don't tell before they are asked. */
const readPermission = async () => {
  // Browsers hide the cameras from pages that came over an open line.
  if (!navigator.mediaDevices) return toPermission('denied')
  const state = await navigator.permissions
    .query({ name: 'camera' as PermissionName })
    .then(permission => permission.state)
    .catch(() => 'prompt' as const)
  return toPermission(state)
}

const askPermission = async () => {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true })
    stream.getTracks().forEach(track => track.stop())
    return toPermission('granted')
  } catch {
    return toPermission('denied')
  }
}

export const useCameraPermission = () => {
  const [permission, setPermission] = useState<CameraPermission>()
  useEffect(() => {
    let isLeft = false
    void readPermission().then(read => isLeft || setPermission(read))
    return () => {
      isLeft = true
    }
  }, [])

  const request = async () => {
    const answer = await askPermission()
    setPermission(answer)
    return answer
  }
  // Browsers don't ask again who has refused, and not all of them tell in another way.
  return [permission, request, request] as const
}
