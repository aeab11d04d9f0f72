import type { ComponentType } from 'react'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { useGallery } from './useGallery'

const Gallery = lazyScreen(() => import('./Gallery').then(module => module.Gallery))

/** Shows every component in place of the app where a developer asks for it. */
export const withGallery = (App: ComponentType) => {
  const AppOrGallery = () => {
    const { isOpen, section } = useGallery()
    return isOpen ? <Gallery section={section} /> : <App />
  }
  return AppOrGallery
}
