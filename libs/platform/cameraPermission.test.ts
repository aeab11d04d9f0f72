/*
 * Checks that a browser without a camera is told apart from a refusal, whichever permission state
 * it reports.
 */
import { renderHook, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { useCameraAccess } from './useCameraAccess'

afterEach(() => void vi.unstubAllGlobals())

it.each(['prompt', 'granted', 'denied'])('tells that there is no camera: %s', async state => {
  vi.stubGlobal('navigator', {
    permissions: { query: async () => Object.assign(new EventTarget(), { state }) },
    mediaDevices: {
      enumerateDevices: async () => [{ kind: 'audioinput' }],
      // The error's name matters: `askPermission` takes only NotFoundError for a missing camera,
      // and any other failure for a plain denial.
      getUserMedia: async () => Promise.reject(new DOMException('', 'NotFoundError')),
    },
  })
  const { result } = renderHook(() => useCameraAccess())
  await waitFor(() => expect(result.current.permission).toMatchObject({ granted: false, isMissing: true }))
})
