import { useEffect } from 'react'

/** Browsers have it at an address: /gallery, or /gallery?section=Button for one component. */
export const useGallery = (): { isOpen: boolean; section?: string } => {
  const { pathname, search } = window.location
  const isOpen = pathname === '/gallery'
  useEffect(() => {
    // Both themes side by side need the whole window.
    if (isOpen) document.documentElement.style.width = 'auto'
  }, [isOpen])
  return { isOpen, section: new URLSearchParams(search).get('section') ?? undefined }
}
