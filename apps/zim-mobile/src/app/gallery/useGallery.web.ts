import { useEffect } from 'react'
import { buildEnvironment } from '@veltra/platform/buildEnvironment'

/** Browsers have it at an address of the sandbox: /gallery, or /gallery?section=Button for one component. */
export const useGallery = (): { isOpen: boolean; section?: string } => {
  const { pathname, search } = window.location
  const isOpen = pathname === '/gallery' && !!buildEnvironment.SANDBOX_URL
  useEffect(() => {
    // Both themes side by side need the whole window.
    if (isOpen) document.documentElement.style.width = 'auto'
  }, [isOpen])
  return { isOpen, section: new URLSearchParams(search).get('section') ?? undefined }
}
