import { useParams } from '@veltra/navigation/useParams'
import { EditRegion } from '../components/EditRegion'
import { NewAccountRegion } from '../components/NewAccountRegion'

/** In which part of the country the user lives, for a new account or for an address that is being changed. */
export const OnboardingRegionView = () =>
  useParams<'OnboardingRegion'>().editing ? <EditRegion /> : <NewAccountRegion />
