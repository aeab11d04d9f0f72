import { useParams } from '@veltra/navigation/useParams'
import { EditCountry } from '../components/EditCountry'
import { NewAccountCountry } from '../components/NewAccountCountry'

/** Where the user lives, for a new account or for an address that is being changed. */
export const OnboardingCountryView = () =>
  useParams<'OnboardingCountry'>().editing ? <EditCountry /> : <NewAccountCountry />
