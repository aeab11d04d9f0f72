import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { PortfolioEmptyState } from '../components/PortfolioEmptyState'
import { PortfolioScreen } from './PortfolioScreen'

/** Where the tab of the balances starts. */
export const BalancesScreen = () =>
  useSelector(isAuthenticatedSelector) ? <PortfolioScreen /> : <PortfolioEmptyState />
